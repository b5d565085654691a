export const countrySelectPages = {
  CountrySelectPage: {
    selector: 'page-country-select',
    segment: 'country-select',
    load: () => import('./country-select.page').then(m => m.CountrySelectPage),
  },
};
