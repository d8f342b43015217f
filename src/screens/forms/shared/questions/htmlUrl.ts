import { k } from '@/services/config';

/** Up one folder, also when it is written in codes. */
const isStep = (part: string) => /^(\.|%2e){1,2}$/i.test(part);

/** The address of a form's page. Whatever the form says, it stays below the folder of the files. */
export function htmlUrl(path: string): string {
  const parts = path.split(/[\\/]+/).filter((part) => part && !isStep(part));
  return `${k.api.FILES_MANAGER.replace(/\/+$/, '')}/${parts.join('/')}`;
}
