import type { OnboardingData } from '../../../src/model/Onboarding';
import type { Country } from '../../../src/platform/settings.types';

const choices = (captions: Record<string, string>) =>
  Object.entries(captions).map(([value, caption]) => ({ value, caption }));

const spanish = {
  vehicle_type: choices({ car: 'Auto', moto: 'Moto', van: 'Camioneta', none: 'Sin vehículo' }),
  academic_level: choices({
    primary: 'Primaria',
    secondary: 'Secundaria',
    high_school: 'Preparatoria',
    university: 'Universidad',
  }),
  sources: ['Redes sociales', 'Un amigo', 'En una tienda', 'Bolsa de trabajo', 'Otro'],
};

const passport = 'Pasaporte';

export const onboardingOptions: Record<string, OnboardingData | undefined> = {
  MX: {
    ...spanish,
    document_type: choices({ ine: 'INE', curp: 'CURP', fm3: 'FM3', passport }),
    states: {
      'Ciudad de México': ['Benito Juárez', 'Coyoacán', 'Cuauhtémoc', 'Miguel Hidalgo'],
      Jalisco: ['Guadalajara', 'Tlaquepaque', 'Zapopan'],
      'Nuevo León': ['Apodaca', 'Monterrey', 'San Nicolás de los Garza'],
    },
  },
  CO: {
    ...spanish,
    document_type: choices({
      cc: 'Cédula de ciudadanía',
      ce: 'Cédula de extranjería',
      ppt: 'Permiso por protección temporal',
      passport,
    }),
    states: {
      Antioquia: ['Bello', 'Envigado', 'Medellín'],
      Cundinamarca: ['Bogotá', 'Chía', 'Soacha'],
      'Valle del Cauca': ['Cali', 'Palmira'],
    },
  },
  PE: {
    ...spanish,
    document_type: choices({ dni: 'DNI', carne_de_extranjeria: 'Carné de extranjería', passport }),
    states: { Arequipa: ['Arequipa', 'Cayma'], Lima: ['Lima', 'Miraflores', 'San Isidro'] },
  },
  CR: {
    ...spanish,
    document_type: choices({ cedula_de_identidad: 'Cédula de identidad', passport }),
    states: { Heredia: ['Belén', 'Heredia'], 'San José': ['Curridabat', 'Escazú', 'San José'] },
  },
  CL: {
    ...spanish,
    document_type: choices({ rut: 'RUT', passport }),
    states: {
      Metropolitana: ['Las Condes', 'Providencia', 'Santiago'],
      Valparaíso: ['Valparaíso', 'Viña del Mar'],
    },
  },
  BR: {
    vehicle_type: choices({ car: 'Carro', moto: 'Moto', van: 'Van', none: 'Sem veículo' }),
    document_type: choices({ cpf: 'CPF', passport: 'Passaporte' }),
    academic_level: choices({
      primary: 'Ensino fundamental',
      high_school: 'Ensino médio',
      university: 'Ensino superior',
    }),
    sources: ['Redes sociais', 'Um amigo', 'Em uma loja', 'Site de empregos', 'Outro'],
    states: {
      'Rio de Janeiro': ['Niterói', 'Rio de Janeiro'],
      'São Paulo': ['Campinas', 'Santos', 'São Paulo'],
    },
  },
} satisfies Record<Country, OnboardingData>;
