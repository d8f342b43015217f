import { buildSchema } from 'graphql';

/** GraphQL schema of the quest service: stores and tasks. */
export const questsSchema = buildSchema(`
  scalar JSON

  type Query {
    getStores(
      latitude: Float!, longitude: Float!, distance: Float!, userId: String!,
      questTypes: [String], userTypeId: [Int], country: String!
    ): [StoreListing!]!
    getQuestsByStore(id: Int!, userId: String!, userTypeId: Int!): [Quest!]!
    GetEligibleQuestsByStore(id: Int!, userId: String!, userTypeId: Int!): [Quest!]!
    getReservationsByStoreByDate(storeId: Int!, date: String!, userTypeId: Int!): [Quest!]!
    getReservationsByUser(userId: String!): [Quest!]!
    getQuestsByUser(userId: String!): [Quest!]!
    getQuest(id: String!, userId: String!, vehicleType: String): Quest
    getMetaByStore(storeId: Int!, userType: Int!): StoreMeta
    getPendingQuestsByStoreUser(storeId: Int!, userId: String!, userTypeId: Int!): [Quest!]!
    getPendingQuestsNextSlotByStoreUser(storeId: Int!, userId: String!, userTypeId: Int!): [Quest!]!
  }

  type StoreMeta { id: Int!, meta: JSON }
  type Point { latitude: Float!, longitude: Float! }
  type Retailer { id: JSON, name: String, logoUrl: String }
  type Brand { id: JSON, name: String, quorviId: JSON }
  type Country { currencySymbol: String, code: String, name: String }

  type Store {
    id: Int!, clusterId: Int, name: String, city: String, state: String, address: String,
    neighborhood: String, storeNumber: String, mapUrl: String, retailer: Retailer
  }

  type StoreListing {
    store: Store!, location: Point!, type: String, distance: Float, reward: Float,
    availableReservations: Int, brand: Brand
  }

  type Quest {
    id: String!, type: String!, meta: JSON, createdAt: String, updatedAt: String, duration: Float,
    rewardAmount: Float, batching: Batching, cycle: Cycle, location: Point, brand: Brand,
    storeDepartment: String, store: Store, country: Country, cartaPorte: Boolean, closed: Boolean,
    status: String!, userTypes: [Int!], available: Boolean, reservationOrder: Int,
    reservationType: String, formType: String, formInfo: FormInfo, reservation: Reservation,
    inProgressStatus: String, deliveryDistance: Float, pickingAndDelivery: PickingAndDelivery,
    countSoftReject: Int, allowSoftReject: Boolean, tags: [Tag!], description: String,
    displayType: String, ineligibleReasons: JSON, stackType: String, totalAmount: Float,
    totalQuests: Int, user: User, reservationInfo: ReservationInfo
  }

  type Batching {
    batchId: String, batchSize: Int, batched: Boolean, batchIndex: Int,
    totalDeliveryDistance: Float, totalRewardAmount: Float
  }
  type Cycle { startDate: String, endDate: String }
  type FormInfo {
    formId: Int, phoneNumberFieldKey: String, questFieldKey: String, storeFieldKey: String,
    url: String, validGoogleForm: Boolean, validQuorviForm: Boolean
  }
  type Reservation { date: String, expirationDate: String, userId: String }
  type ReservationInfo { id: JSON, slotStartTime: String, slotEndTime: String, slotCode: String }
  type Tag {
    description: String, icon: String, name: String, priority: Int, type: String, variant: String
  }
  type User { id: String, firstName: String, lastName: String, phoneNumber: String }

  type PickingAndDelivery {
    comment: String, checkoutNote: String, cashierBarcode: String, quorviOrderId: String,
    deepLinkBaseUrl: String, deliveryType: String, deliveryWindowEndTime: String,
    deliveryWindowStarTime: String, deliveryWindowStartTime: String, dropOffLocation: Point,
    reverseGeolocation: Point, encryptedToken: String, externalDeliveryId: String,
    externalOrderId: String, pickupWindowEndTime: String, pickupWindowStartTime: String,
    storeArrivalTime: String, customerInfo: CustomerInfo, driveToStore: Boolean,
    returnStore: Boolean, orderDetails: [OrderDetail!], orderInfo: OrderInfo,
    paymentInfo: PaymentInfo, allowResubmission: Boolean, ignoreDropOffValidation: Boolean,
    additionalData: JSON, splittedFlow: Boolean, meta: JSON
  }
  type CustomerInfo { address: String, name: String, phoneNumber: String }
  type OrderDetail {
    aisle: String, imageUrl: String, longName: String, quantity: Float, shortName: String,
    sku: String, thumbnailUrl: String, unit: String
  }
  type OrderInfo {
    size: String, totalAmount: Float, totalLineItems: Int, totalQuantity: Float,
    totalVolume: Float, totalWeight: Float
  }
  type PaymentInfo {
    payOnDeliveryType: String, paymentMode: String, paymentStatus: String, amount: Float
  }
`);
