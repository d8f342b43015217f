import { countryLinks } from '../countryLinks';

export const links = { ...countryLinks('MX'), loginPhonePlaceholder: '55123456' };
