import { ChallengeCelebrationModal } from './celebration/ChallengeCelebration';
import { OrderStatusCtas } from './info/OrderStatusCtas';
import { OrderStatusInfo } from './info/OrderStatusInfo';
import { OrderStatusMap } from './map/OrderStatusMap';
import { OrderStatusAddress } from './OrderStatusAddress';
import { OrderStatusCancellationOption, OrderStatusContactUs, OrderStatusCourierInfo } from './OrderStatusHelp';
import { Layout, OrderStatusDivider } from './OrderStatusLayout';
import { OrderStatusLoyaltyPointsBanner } from './OrderStatusLoyaltyPointsBanner';
import { OrderStatusLedger, OrderStatusPayments } from './OrderStatusPrice';
import { OrderToHealthKit } from './OrderToHealthKit';

/** The parts of the pages about one placed order. */
export const OrderStatus = {
  Layout,
  ChallengeCelebrationModal,
  Address: OrderStatusAddress,
  CancellationOption: OrderStatusCancellationOption,
  ContactUs: OrderStatusContactUs,
  CourierInfo: OrderStatusCourierInfo,
  Ctas: OrderStatusCtas,
  Divider: OrderStatusDivider,
  Info: OrderStatusInfo,
  Ledger: OrderStatusLedger,
  LoyaltyPointsBanner: OrderStatusLoyaltyPointsBanner,
  Map: OrderStatusMap,
  Payments: OrderStatusPayments,
  OrderToHealthKit,
};
