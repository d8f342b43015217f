/*
 * Lists which brands take on new workers, for which job and at which stores, with the welcome
 * material and bonuses of each. It is plain data that is built once when the module loads, and
 * brand ids come from `brands`, so they match the ones used for tasks and courses.
 */
import type { BrandOnboarding } from '../../../src/model/Onboarding';
import { brands } from '../city';

/**
 * Across the offers below, each store id from 1 to 9 appears exactly once, so a store leads to a
 * single brand. Listing a store twice would end that.
 */
export type BrandOffer = {
  brandId: number;
  /** The job. */
  vertical: string;
  needsVehicle: boolean;
  /** The stores where the brand takes new workers. */
  storeIds: number[];
  /**
   * Code that reads this has to cope with gaps: `extra` and `media` can be empty lists, and a
   * reminder's `url` can be absent or an empty string. Bonuses are 0, not left out, where a brand
   * pays none.
   */
  configuration: BrandOnboarding;
};

const video = { id: 1, type: 'video/mp4', url: 'onboarding-media/video' };
/**
 * The Solana and Nublar offers hold this same object, so a change made in place would show in
 * both.
 */
const picture = { id: 2, type: 'image/jpeg', url: 'onboarding-media/picture' };

/** Reminder links are relative to the backend's origin. */
export const brandOffers: BrandOffer[] = [
  {
    brandId: brands.bellvo.id,
    vertical: 'SHOPPER',
    needsVehicle: true,
    storeIds: [1, 2],
    configuration: {
      acquisition_bonus: 300,
      task_bonus: 5,
      print_credential: true,
      audiovisual: {
        title: 'Tu primer día con Bellvo',
        subtitle: 'Antes de ir a la tienda',
        extra: [
          { description: 'Lleva una hielera para los productos fríos.' },
          { description: 'Lee las preguntas frecuentes', url: '/pages/mx/questions' },
        ],
        media: [video],
      },
    },
  },
  {
    brandId: brands.solana.id,
    vertical: 'DELIVERY',
    needsVehicle: true,
    storeIds: [4, 8],
    configuration: {
      acquisition_bonus: 150,
      task_bonus: 3,
      print_credential: true,
      audiovisual: {
        title: 'Reparte con Solana',
        subtitle: 'Lo que necesitas en cada turno',
        extra: [{ description: 'Lleva tu licencia y tu celular cargado.', url: '' }],
        media: [picture],
      },
    },
  },
  {
    brandId: brands.nublar.id,
    vertical: 'PROMOTOR',
    needsVehicle: false,
    storeIds: [3, 6],
    configuration: {
      acquisition_bonus: 0,
      task_bonus: 0,
      print_credential: false,
      audiovisual: {
        title: 'Café Nublar en el anaquel',
        subtitle: 'Así debe verse la exhibición',
        extra: [{ description: 'Usa camisa blanca y zapatos cerrados.' }],
        media: [picture],
      },
    },
  },
  {
    brandId: brands.rondin.id,
    vertical: 'SELLER',
    needsVehicle: false,
    storeIds: [5, 7],
    configuration: {
      acquisition_bonus: 100,
      task_bonus: 0,
      print_credential: false,
      audiovisual: {
        title: 'Vende Galletas Rondín',
        subtitle: 'Tu degustación',
        extra: [],
        media: [],
      },
    },
  },
  {
    brandId: brands.espuma.id,
    vertical: 'PICKER',
    needsVehicle: false,
    storeIds: [9],
    configuration: {
      acquisition_bonus: 0,
      task_bonus: 0,
      print_credential: false,
      audiovisual: {
        title: 'Surte pedidos de Espuma',
        subtitle: 'Sin cursos',
        extra: [],
        media: [],
      },
    },
  },
];
