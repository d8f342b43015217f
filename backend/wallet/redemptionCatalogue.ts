/*
 * Describes what the balance can be spent on in a country: top-ups where amounts are listed for
 * it, and four kinds of bill everywhere. The offers are built anew on each call, with labels in
 * Portuguese for Brazil and in Spanish otherwise. The redemption routes read the options,
 * companies and services from this one structure, and find an ordered service by its id, so the
 * ids must stay unique across offers.
 */
import type { RedemptionInput, RedemptionService } from '../../src/model/Wallet';

export type Company = { id: string; name: string; icon: string; services: RedemptionService[] };

type Offer = {
  id: string;
  label: string;
  icon: string;
  taxonomyId: string;
  inputs: RedemptionInput[];
  companies: Company[];
};

/** Top-up amounts, in the countries that have top-ups. */
const topUps: Record<string, number[] | undefined> = {
  MX: [20, 50, 100, 200, 500],
  CO: [3000, 5000, 10_000, 20_000],
  BR: [15, 20, 30, 50],
};

/**
 * Each row holds the id, the Spanish label, the Portuguese label, the icon and the company names.
 * The id also goes into the ids of companies and services, and in capitals into the taxonomy id,
 * as in "PAY_WATER".
 */
const bills = [
  ['electricity', 'Pagar luz', 'Pagar luz', 'lightbulb-on', ['Luz Aurora', 'Energía Andina']],
  ['water', 'Pagar agua', 'Pagar água', 'water', ['Aguas del Valle', 'Manantial']],
  ['gas', 'Pagar gas', 'Pagar gás', 'fire', ['Gas Brasa', 'Flama Azul']],
  ['internet', 'Pagar internet', 'Pagar internet', 'wifi', ['Fibralia', 'Red Cometa']],
] as const;

export const BILL_DIGITS = { min: 10, max: 13 };

/** What a worker in the country can pay with the balance, in display order. */
export function offersIn(country: string): Offer[] {
  const say = (spanish: string, portuguese: string) => (country === 'BR' ? portuguese : spanish);
  const companyPicker = (label: string) => ({
    input_type: 'picker',
    list_type: 'companies',
    label,
  });

  const topUp = (amounts: number[]): Offer => ({
    id: 'top-up',
    label: say('Recargar celular', 'Recarga de celular'),
    icon: 'cellphone',
    taxonomyId: 'RECHARGE_CELLPHONE',
    inputs: [
      { input_type: 'phone', selected_key: 'account', label: 'Número de celular' },
      companyPicker(say('Operador', 'Operadora')),
      { input_type: 'picker', list_type: 'recharge_plans', label: 'Recarga' },
    ],
    companies: [
      { id: 'ondatel', name: 'Ondatel', icon: 'access-point' },
      { id: 'vozal', name: 'Vozal', icon: 'radio-tower' },
    ].map((company) => ({
      ...company,
      services: amounts.map((amount, index) => ({
        id: `${company.id}-${amount}`,
        amount: amount * 100,
        description: `${say('Saldo por', 'Créditos por')} ${7 * (index + 1)} ${say('días', 'dias')}`,
      })),
    })),
  });

  // The first gas company becomes "gas-1" and its service "gas-1-bill". The service has metadata
  // and no amount, and by that metadata the order route tells a bill from a top-up.
  const billOffers = bills.map(([id, spanish, portuguese, icon, names]): Offer => ({
    id,
    label: say(spanish, portuguese),
    icon,
    taxonomyId: `PAY_${id.toUpperCase()}`,
    inputs: [
      companyPicker('Empresa'),
      {
        input_type: 'barcode',
        selected_key: 'account',
        label: say('Número de tu recibo', 'Número da sua conta'),
      },
      { input_type: 'amount', selected_key: 'amount', label: say('Monto', 'Valor') },
    ],
    companies: names.map((name, index) => ({
      id: `${id}-${index + 1}`,
      name,
      icon,
      services: [
        { id: `${id}-${index + 1}-bill`, description: name, metadata: { digits: BILL_DIGITS } },
      ],
    })),
  }));

  // A top-up service carries its price in cents: 20 in Mexico becomes "ondatel-20" with the amount
  // 2000, valid for 7 days, and the third amount, 100, lasts 21 days.
  const amounts = topUps[country];
  return amounts ? [topUp(amounts), ...billOffers] : billOffers;
}
