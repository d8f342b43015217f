export { Button } from './Button';
export { QoCalendar } from './calendar/QoCalendar';
export { CheckinButton } from './CheckinButton';
export { Carousel } from './carousel/Carousel';
export { CarouselCard } from './carousel/CarouselCard';
export {
  BarcodeInput,
  Calendar,
  Checkbox,
  Dropdown,
  Input,
  Photo,
  PreviewModal,
  RatingScale,
  Textarea,
  TimePicker,
  VehicleSelector,
} from './form/formFields';
export { PickingInput } from './form/PickingInput';
export { TaskFilters } from './filters/TaskFilters';
export { Icon } from './Icon';
export { QoCard } from './list/QoCard';
export { QoListItem } from './list/QoListItem';
export { UserTypeButton } from './list/UserTypeButton';
export { ModalComponent } from './modal/ModalComponent';
export { OrderChip } from './orders/OrderChip';
export { OrderId } from './orders/OrderId';
export { OrderIdList } from './orders/OrderIdList';
export { OrderIdListProvider, useOrderIdList } from './orders/OrderIdListProvider';
export { DeliveryPoints } from './orders/DeliveryPoints';
export { NavigationOptions } from './orders/NavigationOptions';
export { ShopperMenu } from './orders/ShopperMenu';
export { PickingHeader } from './picking/PickingHeader';
export { PickingList } from './picking/PickingList';
export { PickingProduct } from './picking/PickingProduct';
export { PickingProductDeleted } from './picking/PickingProductDeleted';
export { PickingProductHeader } from './picking/PickingProductHeader';
export { PickingProductReplaced } from './picking/PickingProductReplaced';
export { PickingProductScannerHeader } from './picking/PickingProductScannerHeader';
export { mapStringsReplacementType } from './picking/replacementLabels';
export { Barcode } from './products/Barcode';
export { BrandHeader } from './products/BrandHeader';
export { ProductHeader } from './products/ProductHeader';
export { ProductList } from './products/ProductList';
export { PickingStyles } from './products/productStyles';
export { ProgressBar } from './products/ProgressBar';
export { QoButton } from './QoButton';
export { FulfillmentGraphics } from './rewards/FulfillmentGraphics';
export { FulfillmentHeader } from './rewards/FulfillmentHeader';
export { ReservationHeader } from './rewards/ReservationHeader';
export { ReservationRules } from './rewards/ReservationRules';
export { RewardLevels } from './rewards/RewardLevels';
export { RewardsModal } from './rewards/RewardsModal';
export { WarningBar } from './rewards/WarningBar';
export { BottomPicker } from './sheet/BottomPicker';
export { BottomSheet } from './sheet/BottomSheet';
export { Tag } from './tags/Tag';
export { Tags } from './tags/Tags';
export { CrossSlots } from './tasks/CrossSlots';
export { OsAlertModal, ShopperWarningModal } from './tasks/TaskDialogs';
export { TaskHeader } from './tasks/TaskHeader';
export { TaskItem } from './tasks/TaskItem';
export { TaskList } from './tasks/TaskList';
export { TextTokenize } from './text/TextTokenize';
export { QoBanner } from './toast/QoBanner';
export { QuorviToast } from './toast/QuorviToast';
export { Toast } from './toast/Toast';
export { TrainingCard } from './trainings/TrainingCard';
export { componentStrings } from '@/locales';
export { CredentialModal } from '@/screens/profile/home/CredentialModal';
