import { countryLinks } from '../countryLinks';

export const links = countryLinks('MX');
