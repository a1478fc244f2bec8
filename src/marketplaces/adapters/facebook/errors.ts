import { errorMessagesDict } from '#/core/errors/errorMessagesDict'
import type { ErrorContext } from '#/core/errors/HandledErrorType'
import { TralixError, type TralixErrorOptions } from '#/core/errors/TralixError'

const CHOOSE_ANOTHER = 'Please select another or contact us to let us know you need this.'
const TRY_AGAIN = 'Please try again. If this error continues, please contact us.'

export const errorMessages = {
  facebookNotSupportedShippingOption: `The selected shipping option is not supported by Tralix. ${CHOOSE_ANOTHER}`,
  facebookNotSupportedShippingCarrier: `The selected shipping carrier is not supported by Tralix. ${CHOOSE_ANOTHER}`,
  facebookNotSupportedShippingDelivery: `The selected shipping delivery is not supported by Tralix. ${CHOOSE_ANOTHER}`,
  facebookUnableToProcessShippingInformation:
    'There was error processing the shipping details. Please be sure your shipping details are complete on Facebook Marketplace and try again.',
  facebookUnableToRetrieveInformation: `There was an error while receiving details from Facebook Marketplace. ${TRY_AGAIN}`,
  facebookUnableToContactFacebookAPI: `There was an error contacting Facebook Marketplace. ${TRY_AGAIN}`,
  facebookUnableToUploadImages: `There was an error uploading the images to Facebook Marketplace. ${TRY_AGAIN}`,
  facebookInvalidPricingInformation:
    'The listing price format is invalid. The correct format can only include numbers and one decimal.',
}

const { errors, extension, facebook, marketplace } = errorMessagesDict
const ALERT = { alertTeam: true }

const named = (name: string, message: string, options?: TralixErrorOptions) =>
  class extends TralixError {
    override name = name

    constructor(context: ErrorContext = {}) {
      super(message, options, context)
    }
  }

/** Named after its message. */
const worded = (name: keyof typeof errorMessages, options?: TralixErrorOptions) =>
  named(name, errorMessages[name], options)

export class FacebookNotSupportedShippingOption extends worded('facebookNotSupportedShippingOption') {}
export class FacebookNotSupportedShippingCarrier extends worded('facebookNotSupportedShippingCarrier') {}
export class FacebookNotSupportedShippingDelivery extends worded('facebookNotSupportedShippingDelivery') {}
export class FacebookUnableToProcessShippingInformation extends worded(
  'facebookUnableToProcessShippingInformation',
) {}
export class FacebookUnableToRetrieveInformation extends worded(
  'facebookUnableToRetrieveInformation',
  ALERT,
) {}
export class FacebookUnableToContactFacebookAPI extends worded('facebookUnableToContactFacebookAPI', ALERT) {}
export class FacebookUnableToUploadImages extends worded('facebookUnableToUploadImages', ALERT) {}
export class FacebookResponseContainsErrors extends named(
  'facebookResponseContainsErrors',
  errorMessages.facebookUnableToContactFacebookAPI,
) {}
export class FacebookEmptyResponseError extends named(
  'facebookEmptyResponse',
  errorMessages.facebookUnableToContactFacebookAPI,
) {}
export class FacebookItemNotFound extends named('facebookItemNotFound', extension.itemNotFound) {}
export class FacebookPricingError extends named(
  'facebookPricingError',
  errorMessages.facebookInvalidPricingInformation,
) {}
export class FacebookUnableToGetFbUserError extends named(
  'facebookUnableToGetFbUserError',
  errors.unexpectedProcessingUserMarketplace,
) {}
export class FacebookRateLimitExceededError extends named(
  'facebookRateLimitExceededError',
  facebook.rateLimitExceeded,
) {}
export class FacebookRateLimitExceededTralixSideError extends named(
  'facebookRateLimitExceededTralixSideError',
  facebook.rateLimitExceededTralixSide,
) {}
export class FacebookFailedWithRedirect extends named('facebookFailedWithRedirect', marketplace.notLogin) {}

/** Facebook serves such a page now and then to a session that is alive. */
export class FacebookPageTokenMissing extends named('facebookPageTokenMissing', marketplace.notLogin) {}

export class FacebookDelistError extends TralixError {
  override name = 'facebookDelistError'

  constructor(message: string, context: ErrorContext = {}) {
    super(message, {}, context)
  }
}

export class FacebookAccountDisabledError extends TralixError {
  override name = 'facebookAccountDisabledError'

  constructor(
    readonly redirectTo: string,
    context: ErrorContext = {},
  ) {
    super(facebook.accountDisabled(redirectTo), {}, context)
  }
}
