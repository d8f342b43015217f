const userType = (id: number, name: string) => ({
  id,
  name,
  meta: { operationMode: 'HYBRID', operationAttributes: { isSwat: false } },
});

export const userTypes = [
  userType(1, 'Quorviro'),
  userType(16, 'Ayudante'),
  userType(163, 'En entrenamiento'),
];
