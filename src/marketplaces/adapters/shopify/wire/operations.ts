import { SHOPIFY } from '#/model/marketplaces/constants/shopify'

// The requests of the admin's own pages, each cut down to the fields that the adapter reads.

export type Operation = {
  operationName: string | null
  variables: object
  query: string
  /** Only some of them say so in their address. */
  type?: 'query' | 'mutation'
}

export type Media = { mediaContentType: 'IMAGE'; originalSource: string }

const USER_ERRORS = 'userErrors { field message __typename }'

const nodes = (fields: string) => `{ edges { node { ${fields} __typename } __typename } __typename }`

export const shopInformation: Operation = {
  operationName: 'AdminProductDetails_0',
  variables: {
    // As the page for a new product asks.
    productId: SHOPIFY.productGlobalId('undefined'),
    imagesFirst: 11,
    imagesAfter: null,
    locationsFirst: 250,
    isCreating: true,
  },
  query: `query AdminProductDetails_0($productId: ID!, $imagesFirst: Int!, $imagesAfter: String, $locationsFirst: Int!, $isCreating: Boolean = false) {
    shop { id name currencyCode weightUnit __typename }
    merchantLocations: locations(first: $locationsFirst) ${nodes('id isActive name shipsInventory')}
    product(id: $productId) @skip(if: $isCreating) {
      id images(first: $imagesFirst, after: $imagesAfter) ${nodes('id')} __typename
    }
    publications(first: 250) ${nodes('id name')}
  }`,
}

export const uploadMedia = (filename: string, bytes: number): Operation => ({
  operationName: 'UploadMedia',
  variables: {
    input: [
      { filename, resource: 'IMAGE', fileSize: String(bytes), mimeType: 'image/jpeg', httpMethod: 'POST' },
    ],
  },
  query: `mutation UploadMedia($input: [StagedUploadInput!]!) {
    stagedUploadsCreate(input: $input) {
      stagedTargets { url resourceUrl parameters { name value __typename } __typename }
      ${USER_ERRORS} __typename
    }
  }`,
})

export const createProduct = (product: object, media: Media[]): Operation => ({
  operationName: 'CreateProduct',
  variables: { media, product },
  query: `mutation CreateProduct($product: ProductInput!, $media: [CreateMediaInput!]) {
    productCreate(input: $product, media: $media) { product { id __typename } ${USER_ERRORS} __typename }
  }`,
})

export const addPublications = (id: string, publicationId: string): Operation => ({
  operationName: 'AddPublications',
  type: 'mutation',
  variables: { id, input: [{ publicationId }] },
  query: `mutation AddPublications($id: ID!, $input: [PublicationInput!]!) {
    publishablePublish(id: $id, input: $input) { ${USER_ERRORS} __typename }
  }`,
})

export const archiveProduct = (listedID: string, locationId: string): Operation => ({
  operationName: 'UpdateProduct',
  variables: {
    product: {
      id: SHOPIFY.productGlobalId(listedID),
      workflow: 'product-details-update',
      status: 'ARCHIVED',
    },
    includeSubscriptions: true,
    locationId,
    inventoryItemAdjustments: [],
    withVariants: false,
  },
  query: `mutation UpdateProduct($product: ProductInput!, $inventoryItemAdjustments: [InventoryAdjustItemInput!]!, $locationId: ID!, $withVariants: Boolean!, $includeSubscriptions: Boolean!) {
    productUpdate(input: $product) {
      product {
        id status requiresSellingPlan @include(if: $includeSubscriptions)
        variants(first: 100) @include(if: $withVariants) ${nodes('id')} __typename
      }
      ${USER_ERRORS} __typename
    }
    inventoryBulkAdjustQuantityAtLocation(inventoryItemAdjustments: $inventoryItemAdjustments, locationId: $locationId) {
      userErrors { message __typename } __typename
    }
  }`,
})

export const productByHandle = (handle: string): Operation => ({
  operationName: null,
  variables: { handle },
  query: 'query ($handle: String!) { productByHandle(handle: $handle) { id } }',
})

export const customCollections: Operation = {
  operationName: 'CollectionsFind',
  variables: { first: 50, query: 'collection_type:custom ', sortKey: 'TITLE' },
  query: `query CollectionsFind($first: Int!, $query: String!, $after: String, $sortKey: CollectionSortKeys = TITLE) {
    collections(first: $first, query: $query, after: $after, sortKey: $sortKey) ${nodes('id title')}
  }`,
}

export const locations: Operation = {
  operationName: 'CombinedChannels',
  type: 'query',
  variables: { otherChannelsPermission: true, productPermission: true },
  query: `query CombinedChannels($otherChannelsPermission: Boolean!, $productPermission: Boolean!) {
    locations(first: 50) ${nodes('id name')}
    publications(first: 50) @include(if: $productPermission) ${nodes('id')}
    appInstallations(first: 1) @include(if: $otherChannelsPermission) ${nodes('id')}
  }`,
}
