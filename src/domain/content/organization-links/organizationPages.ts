/** Pages of the company that the app links to by itself. */
const site = 'https://ostrel.example';

export const organizationPages = {
  home: `${site}/`,
  catering: `${site}/catering`,
  faq: `${site}/faq`,
  contact: `${site}/contact`,
  accessibility: `${site}/accessibility`,
  privacy: `${site}/privacy-policy`,
  terms: `${site}/terms`,
  privacyChoices: `${site}/privacy-choices`,
  shop: 'https://shop.ostrel.example/',
};
