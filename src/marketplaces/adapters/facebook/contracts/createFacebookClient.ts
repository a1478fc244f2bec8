import { object, string } from 'yup'
import { Logger } from '#/core/context/Logger'
import { prepareQuery } from '../client'
import type { FacebookOperationContext } from '../FacebookOperationContext'
import { sendFbReq } from '../sendFbReq'
import { type RuntimeAdapter, underContract } from './Contract'
import { facebookCompleteItemSchema, GraphQLResponse, itemDetailsSchema } from './schemas'

const inputSchema = object({ listedID: string().required() })

const OUTPUTS = {
  getRootComponentEdit: GraphQLResponse(object({ listing: facebookCompleteItemSchema })),
  getItemDetails: GraphQLResponse(itemDetailsSchema),
}

const onContractFailure =
  (service: string): RuntimeAdapter<unknown>['onError'] =>
  ({ message, stack }, { key }) =>
    Logger().extend('ContractFailure').warn('A contract error ocurred', {
      service,
      errorMessage: message,
      errorStack: stack,
      contractKey: key,
    })

/** The two queries that read a listing back, each under its contract. */
export function createFacebookClient(context: FacebookOperationContext) {
  const operation = (key: keyof typeof OUTPUTS) =>
    underContract(
      {
        key,
        inputSchema,
        outputSchema: OUTPUTS[key],
        onBeforeSend: (input) => prepareQuery(context, key, input),
      },
      { send: sendFbReq, onError: onContractFailure('extension/facebook') },
    )

  return {
    client: {
      getRootComponentEdit: operation('getRootComponentEdit'),
      getItemDetails: operation('getItemDetails'),
    },
  }
}
