/*
 * Answers queries and changes about the caller's own profile, deletion request, chat token and
 * dietary preferences. Every resolver but currentCustomer gets the customer through
 * signedInCustomer, and changes are made on that record itself. Only allergens are stored: dietary
 * restrictions are worked out from them on reading and translated back into them on writing.
 */
import { dietaryMarks } from '../kitchen/ingredientView.ts';
import type { Allergen } from '../kitchen/types.ts';
import { apiError } from '../order-api/apiError.ts';
import { refusal, validationError } from '../order-api/refusal.ts';
import type { RootFields } from '../order-api/types.ts';
import type { Customer } from './customer.ts';
import { customerView } from './customerView.ts';
import { signedInCustomer } from './signedInCustomer.ts';
import { wrongProfile } from './wrongProfile.ts';

const everyAllergen: readonly Allergen[] = [
  'CRUSTACEAN_SHELLFISH',
  'EGGS',
  'FISH',
  'MEAT',
  'MILK',
  'PEANUTS',
  'SESAME',
  'SOYBEANS',
  'TREE_NUTS',
  'WHEAT',
];

/** Dishes and customers speak of the same diets. */
function restrictionsOf(avoided: readonly Allergen[]): string[] {
  return dietaryMarks(avoided).dietaryProperties.map(({ name }) => name);
}

/** The allergens behind the chosen restrictions, plus the customer's allergens that no restriction covers. */
function withRestrictions(known: readonly Allergen[], chosen: readonly string[]): Allergen[] {
  // Asks for each allergen alone which restriction it leads to. One with a restriction is kept
  // only if that restriction is chosen, so deselecting it removes the allergen; one without stays
  // if it was known, even when nothing is chosen. The result has no duplicates and follows the
  // order of everyAllergen.
  return everyAllergen.filter((allergen) => {
    const [restriction] = restrictionsOf([allergen]);
    return restriction ? chosen.includes(restriction) : known.includes(allergen);
  });
}

function preferencesView({ id, allergens, hasSyncedRestrictions }: Customer) {
  return {
    __typename: 'CustomerPreference',
    id,
    allergens,
    dietaryRestrictions: restrictionsOf(allergens),
    hasSyncedRestrictions,
  };
}

export const customerFields: RootFields = {
  // A guest gets null here.
  currentCustomer: (_, context) => context.session.customer && customerView(context.session.customer, context),

  updateCustomer: ({ input }, context) => {
    const customer = signedInCustomer(context);
    const { firstName, lastName, contactNumber: phoneNumber, zipCode, birthday } = input;
    const error = validationError(wrongProfile({ firstName, lastName, phoneNumber, zipCode, birthday }));
    // The result has no member for a refusal.
    if (error) throw apiError('BAD_USER_INPUT', error.message);
    // Runs only after the check, so one bad field leaves the whole record as it was. An empty
    // birthday is stored as null.
    Object.assign(customer, { firstName, lastName, phoneNumber, zipCode, birthday: birthday || null });
    return { customer: customerView(customer, context) };
  },

  /** This only asks for the deletion. The customer confirms it by e-mail, and is deleted some weeks later. */
  requestAccountDeletion(_, context) {
    signedInCustomer(context).hasAskedForDeletion = true;
    return { __typename: 'RequestAccountDeletionSuccess', success: true };
  },

  chatToken: (_, context) => ({ token: context.world.chat.issueToken(signedInCustomer(context)) }),

  getPreferences: (_, context) => preferencesView(signedInCustomer(context)),

  updatePreferences: ({ input }, context) => {
    const customer = signedInCustomer(context);
    const { allergens, dietaryRestrictions } = input;
    // An empty list is truthy and passes, since it says that there is nothing to avoid. Only
    // leaving out both is refused.
    if (!allergens && !dietaryRestrictions) {
      return refusal('UpdateCustomerPreferencesError', 'Tell us what to look out for, or that there is nothing.');
    }
    // Given allergens win, and any restrictions sent along with them are then ignored.
    customer.allergens = allergens ?? withRestrictions(customer.allergens, dietaryRestrictions);
    customer.hasSyncedRestrictions = true;
    return preferencesView(customer);
  },
};
