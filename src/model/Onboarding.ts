import { type ShopperDetails } from './User';
import { type Wire } from './wire';

/** A partial update of the worker's record. */
export type UserDataUpdate = Wire<{
  name: string;
  firstSurname: string;
  secondSurname: string;
  email: string;
  /** "YYYY-MM-DD". */
  birthday: string;
  gender: string;
  username: string;
  curp: string;
  origin: string;
  state: string;
  municipality: string;
  source: string;
  zipCode: string;
  userType: string;
  userTypeId: number;
  /** True asks the backend to activate the account. */
  toActive: boolean;
  shopperDetails: ShopperDetails;
  /** The code of the friend who invited the worker. Only the onboarding endpoint takes it. */
  referralCode: string;
}>;

export type OnboardingRequest = UserDataUpdate & { shopperDetails: ShopperDetails };

export type OnboardingChoice = { value: string; caption: string };

/** A country's choices for the registration forms. */
export type OnboardingData = {
  vehicle_type: OnboardingChoice[];
  document_type: (OnboardingChoice & { regex?: string })[];
  academic_level: OnboardingChoice[];
  sources: string[];
  /** City names by state name. */
  states: Record<string, string[]>;
};

export type Course = {
  name: string;
  /** "completed", or anything else while unfinished. */
  status: string;
  provider_module_id: number | string;
  /** "mandatory" or "optional". */
  requirement_type: string;
};

/** A brand's onboarding settings. */
export type BrandOnboarding = {
  /** Paid for the training; 0 means no bonus. */
  acquisition_bonus: number;
  /** In-store tasks to complete before the bonus can be withdrawn; 0 means none. */
  task_bonus: number;
  /** The worker must show the digital ID at the store. */
  print_credential: boolean;
  audiovisual?: Wire<{
    title: string;
    subtitle: string;
    extra: { description: string; url?: string | null }[];
    /** Each `url` responds with {url}, the address of the file itself. */
    media: { id: number | string; type: string; url: string }[];
  }> | null;
};

export type StoreConfig = { id: number; brand_id: number; metadata: BrandOnboarding };

/** A store as it is suggested to a trainee. */
export type SuggestedStore = {
  id: number;
  name: string;
  retailer: { name: string; logoUrl: string };
};

/** A store suggested to a new worker. Its brand's `vertical` is the job on offer. */
export type StoreSuggestion = {
  store: SuggestedStore & {
    brand: { id: number; vertical: string; configuration: BrandOnboarding };
  };
};
