/*
 * Defines the courses of each brand and decides from them whether a task is still locked for a
 * worker. The same brands also supply the list of targets.
 */
import { brands } from '../city';
import type { Task } from '../defaultTasks';
import type { World } from '../world';

/**
 * The id is a number here, while `world.coursesDone` holds strings, hence the conversion in
 * `isLocked`.
 */
const course = (id: number, name: string, requirement: 'mandatory' | 'optional') => ({
  name,
  provider_module_id: id,
  requirement_type: requirement,
});

/**
 * Shared by three brands under one id, so finishing it once counts for all of them.
 */
const welcome = course(301, 'Bienvenida', 'mandatory');
const picking = course(302, 'Cómo levantar un pedido', 'mandatory');
const roadSafety = course(303, 'Seguridad en la calle', 'mandatory');
const customerCare = course(304, 'Atención al cliente', 'optional');

const coursesByBrand = new Map([
  [
    brands.bellvo.id,
    [
      welcome,
      picking,
      roadSafety,
      course(305, 'Pago en caja y entrega', 'mandatory'),
      customerCare,
    ],
  ],
  [brands.solana.id, [welcome, roadSafety, customerCare]],
  [brands.nublar.id, [welcome, course(306, 'Cómo acomodar un anaquel', 'mandatory')]],
  [brands.rondin.id, [course(307, 'Degustaciones y venta en tienda', 'mandatory'), customerCare]],
  [brands.espuma.id, [customerCare]],
]);

/**
 * A brand without an entry gets an empty list, so its tasks don't lock.
 */
export const coursesOf = (brandId: number) => coursesByBrand.get(brandId) ?? [];

/** Whether the task still waits for one of the worker's mandatory courses. */
export const isLocked = (world: World, task: Task, userId: string) =>
  task.needsCourses === true &&
  task.status === 'OPEN' &&
  coursesOf(Number(task.brand?.id)).some(
    ({ requirement_type, provider_module_id }) =>
      requirement_type === 'mandatory' &&
      !world.coursesDone.get(userId)?.has(String(provider_module_id)),
  );

/**
 * The rest pattern puts a newly added brand into the "Marcas" group by itself.
 */
const { bellvo, solana, ...others } = brands;

export const targets = [
  { name: bellvo.name, target_id: bellvo.id },
  {
    name: 'Marcas',
    brands: [solana, ...Object.values(others)].map(({ id, name }) => ({ id, name })),
  },
];
