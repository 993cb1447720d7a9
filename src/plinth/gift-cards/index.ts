export { BalanceCard, type BalanceCardProps } from './BalanceCard';
export { GiftCardOrderCard } from './order-card/GiftCardOrderCard';
