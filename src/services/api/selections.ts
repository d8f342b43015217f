/** GraphQL selection sets. */

const point = '{ latitude longitude }';

const retailer = '{ id name logoUrl }';

const brand = '{ id name quorviId }';

/**
 * Carries its own outer braces, so a query can put it straight after a field name. The nested
 * selections are pasted in as text when the module loads, so retailer, brand and point must be
 * declared above it.
 */
export const storeListing = `{
  store { id clusterId name city state address neighborhood retailer ${retailer} }
  location ${point}
  type distance reward availableReservations
  brand ${brand}
}`;

/**
 * A GraphQL server refuses a query that names a field its schema lacks, so one wrong name here
 * fails quest, eligibleQuest and reservationQuest together. deliveryWindowStarTime and
 * deliveryWindowStartTime are two distinct names, and both are requested.
 */
const pickingAndDelivery = `{
  comment checkoutNote cashierBarcode quorviOrderId deepLinkBaseUrl deliveryType
  deliveryWindowEndTime deliveryWindowStarTime deliveryWindowStartTime
  dropOffLocation ${point}
  reverseGeolocation ${point}
  encryptedToken externalDeliveryId externalOrderId
  pickupWindowEndTime pickupWindowStartTime storeArrivalTime
  customerInfo { address name phoneNumber }
  driveToStore returnStore
  orderDetails { aisle imageUrl longName quantity shortName sku thumbnailUrl unit }
  orderInfo { size totalAmount totalLineItems totalQuantity totalVolume totalWeight }
  paymentInfo { payOnDeliveryType paymentMode paymentStatus amount }
  allowResubmission ignoreDropOffValidation additionalData splittedFlow meta
}`;

/**
 * Has no outer braces: quest, eligibleQuest and reservationQuest add them, the last two with
 * further fields at the same level. A field added here is fetched by all three.
 */
const questFields = `
  id type meta createdAt updatedAt duration rewardAmount
  batching { batchId batchSize batched batchIndex totalDeliveryDistance totalRewardAmount }
  cycle { endDate startDate }
  location ${point}
  brand ${brand}
  storeDepartment
  store { id clusterId address name storeNumber mapUrl retailer ${retailer} }
  country { currencySymbol code name }
  cartaPorte closed status userTypes available reservationOrder reservationType formType
  formInfo {
    formId phoneNumberFieldKey questFieldKey storeFieldKey url validGoogleForm validQuorviForm
  }
  reservation { date expirationDate userId }
  inProgressStatus deliveryDistance
  pickingAndDelivery ${pickingAndDelivery}
  countSoftReject allowSoftReject
  tags { description icon name priority type variant }
  description
`;

export const quest = `{ ${questFields} }`;

/** Just enough to know the worker's tasks and their statuses. */
export const shortQuest = '{ id type meta status }';

export const eligibleQuest = `{
  ${questFields}
  displayType ineligibleReasons stackType totalAmount totalQuests
  user { id firstName lastName phoneNumber }
}`;

export const reservationQuest = `{
  ${questFields}
  reservationInfo { id slotStartTime slotEndTime slotCode }
}`;

/**
 * These stores carry fewer fields than the store of a quest, so one cannot stand in for the other.
 */
export const cluster = '{ id name latitude longitude radius stores { id name address } }';

export const userType = '{ id name meta { operationMode operationAttributes { isSwat } } }';
