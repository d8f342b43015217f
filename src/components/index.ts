export { Button } from './Button';
export { Camera } from '@/screens/forms/shared/camera/Camera';
export { Card, CardSection } from './Card';
export { Container } from './container/Container';
export { CountryPicker } from './country/CountryPicker';
export { CredentialPrinter } from './CredentialPrinter';
export { Datepicker } from './date/Datepicker';
export { FormPage } from './date/FormPage';
export { BalanceButtons } from './header/BalanceButtons';
export { ChatHeaderBadge } from './header/ChatHeaderBadge';
export { CheckinStatus } from './header/CheckinStatus';
export { NavHeader } from './header/NavHeader';
export { NavTitle } from './header/NavTitle';
export { TabItem } from './header/TabItem';
export { Image } from './Image';
export { Check } from './inputs/Check';
export { Input } from './inputs/Input';
export { RadioList } from './inputs/RadioList';
export { Loading } from './Loading';
export { LocationPermissions } from './location/LocationPermissions';
export { LocationRequest } from './location/LocationRequest';
export { ModalBottom } from './modals/ModalBottom';
export { ModalCancelReservation } from './modals/ModalCancelReservation';
export { ModalConfirmExit } from './modals/ModalConfirmExit';
export { Popup } from './modals/Popup';
export { ThreeButtons } from './modals/ThreeButtons';
export { ModalCallCustomer } from '@/screens/chat/calls/ModalCallCustomer';
export { ModalCancelTask } from '@/screens/delivery/shared/ModalCancelTask';
export { ModalNavigationOptions } from '@/screens/delivery/shared/ModalNavigationOptions';
export { ModalCheckinInfo } from '@/screens/orders-handler/shared/ModalCheckinInfo';
export { ModalInvitation } from '@/screens/orders-handler/popups/ModalInvitation';
export { ModalCheckedOutAware } from '@/screens/orders-handler/popups/OrderNotices';
export { LinearGradientModal } from '@/screens/orders-handler/LinearGradientModal';
export { ModalChooseOption } from '@/screens/orders-handler/ModalChooseOption';
export { ModalFinalOrder } from '@/screens/picking-review/cashier/ModalFinalOrder';
export { CircularButton } from '@/screens/stores/CircularButton';
export { Map } from '@/screens/stores/Map';
export {
  CheckinStateIcon,
  NoTasksFound,
  ReferralInAppMessage,
} from '@/screens/stores/StoreNotices';
export { StoresList } from '@/screens/stores/StoresList';
export { Notification } from '@/app/banners/Notification';
export { QoText } from './QoText';
export { NoticesList } from '@/screens/profile/notices/NoticesList';
export { InfoRibbon } from '@/screens/quests/shared/InfoRibbon';
export { ModalCancelOrder } from '@/screens/quests/shared/ModalCancelOrder';
export { ModalIsDeliveryUser } from '@/screens/quests/shared/ModalIsDeliveryUser';
export { LegalsFooter } from '@/screens/wallet/account/LegalsFooter';
export { DetailItem } from '@/screens/wallet/components/DetailItem';
export { EmptyWallet } from '@/screens/wallet/components/EmptyWallet';
export { InformativeMessage } from '@/screens/wallet/components/InformativeMessage';
export { TransactionsHeader } from '@/screens/wallet/components/TransactionsHeader';
export { AmountScannerModal } from '@/screens/wallet/redeem/AmountScannerModal';
export { BillHelpModal } from '@/screens/wallet/redeem/BillHelpModal';
export { RedeemRewardForm } from '@/screens/wallet/redeem/RedeemRewardForm';
export { RedemptionOptionItem } from '@/screens/wallet/redeem/RedemptionOptionItem';
export {
  WithdrawConfirmationSheet,
  WithdrawSuccessSheet,
} from '@/screens/wallet/withdraw/withdrawSheets';
export { Text } from './Text';
export { VideoPlayer } from './video/VideoPlayer';
export { YouTubePlayer } from './video/YouTubePlayer';
export { ProfileItem } from '@/screens/profile/home/ProfileScreen';
export { MetricsHeader } from '@/screens/profile/metrics/MetricsHeader';
