/*
 * Turns a Restaurant into the object that answers order API queries. Details that may be null
 * become both flags and optional fields, so a missing delivery gives no fee and no disclosure. The
 * menu, the hours and the UTC offset are functions, so their work waits until a query asks for
 * them. The readable hours come from formatHours, which gathers neighbouring days with equal
 * times.
 */
import { pictureAddress } from '../kitchen/pictureAddress.ts';
import { productView } from '../kitchen/productView.ts';
import type { ApiContext } from '../order-api/types.ts';
import { utcOffset } from './openingHours.ts';
import type { OpeningPeriod, Restaurant } from './restaurant.ts';
import { everyDay } from './weeklyHours.ts';

function formatTime(time: string): string {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  // Hours 0 and 12 both leave a remainder of 0, which becomes 12: "00:05" gives "12:05 AM" and
  // "12:30" gives "12:30 PM".
  return `${hours % 12 || 12}:${String(minutes).padStart(2, '0')} ${hours < 12 ? 'AM' : 'PM'}`;
}

/** "Mon–Fri 10:30 AM – 9:00 PM, Sat–Sun 11:00 AM – 8:00 PM"; days without hours are left out. */
function formatHours(periods: readonly OpeningPeriod[]): string {
  const rows: { days: OpeningPeriod['day'][]; hours: string; last: number }[] = [];
  everyDay.forEach((day, index) => {
    const hours = periods
      .filter((period) => period.day === day)
      .map(({ start, end }) => `${formatTime(start)} – ${formatTime(end)}`)
      .join(' and ');
    const row = rows.at(-1);
    // A day joins the last row only if it follows directly. Equal hours on Monday and Wednesday
    // with Tuesday closed stay two rows, since "Mon–Wed" would promise Tuesday too. A closed day
    // has empty hours, which no row holds, so it neither joins a row nor starts one.
    if (row?.hours === hours && row.last === index - 1) {
      row.days.push(day);
      row.last = index;
    } else if (hours) rows.push({ days: [day], hours, last: index });
  });
  return rows
    .map(({ days, hours }) => {
      // Hudson Square's seven equal days give "Daily 12:05 AM – 11:55 PM".
      if (days.length === everyDay.length) return `Daily ${hours}`;
      return `${days.length > 1 ? `${days[0]}–${days.at(-1)}` : days[0]} ${hours}`;
    })
    .join(', ');
}

function menuView({ id, menu }: Restaurant, context: ApiContext) {
  return {
    __typename: 'Menu',
    id,
    categories: menu.map((category) => ({
      __typename: 'MenuCategory',
      ...category,
      // Still a function inside each category, so a query for category names alone builds no
      // product views.
      products: () => category.products.map((product) => productView(product, context)),
    })),
  };
}

/** The order API's `Restaurant`. */
export function restaurantView(restaurant: Restaurant, context: ApiContext) {
  const { closedReason, delivery, isOutpost, sanitaryGrade, warning } = restaurant;
  return {
    __typename: 'Restaurant',
    id: restaurant.id,
    entityId: restaurant.id,
    slug: restaurant.slug,
    name: restaurant.name,
    address: restaurant.address,
    city: restaurant.city,
    state: restaurant.state,
    zipCode: restaurant.zipCode,
    phone: restaurant.phone,
    latitude: restaurant.latitude,
    longitude: restaurant.longitude,
    isOutpost,
    // Outside its hours a restaurant still takes orders, for later.
    isAcceptingOrders: closedReason === null,
    notAcceptingOrdersReason: closedReason,
    hours: () => ({
      formatted: formatHours(restaurant.hours),
      permanent: restaurant.permanentHours,
      store: restaurant.hours,
    }),
    utcOffset: () => utcOffset(restaurant, context.world.clock.now()),
    asset: pictureAddress(context, 'restaurant', restaurant.slug),
    flexMessage: restaurant.flexMessage,
    deliveryFee: delivery?.fee,
    deliveryMinSubtotal: delivery?.minSubtotal,
    sanitaryGradeDisplayText: sanitaryGrade?.text,
    sanitaryGradeUrl: sanitaryGrade?.url,
    showOutpostPriceDifferenciationDisclosure: isOutpost,
    showDeliveryPriceDifferenciationDisclosure: delivery !== null,
    showDeliveryFeeDisclosure: delivery !== null,
    showWarningDialog: warning !== null,
    warningDialogTitle: warning?.title,
    warningDialogDescription: warning?.description,
    warningDialogTimeout: warning?.timeout,
    availableDropOffLocations: restaurant.dropOffLocations,
    menu: () => menuView(restaurant, context),
  };
}
