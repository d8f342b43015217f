/*
 * Turns the backend's courses into records for cards, and builds the signed link that opens a
 * course for one worker.
 */
import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { type Course } from '@/model/Onboarding';
import { k } from '@/services/config';

export type CourseCardRecord = {
  title: string;
  completed: boolean;
  moduleId: Course['provider_module_id'];
  requirementType: string;
  isOnline: boolean;
};

/**
 * Only the exact status "completed" counts as completed; any other leaves the card open.
 */
export const formatCourse = (course: Course): CourseCardRecord => ({
  title: course.name,
  completed: course.status === 'completed',
  moduleId: course.provider_module_id,
  requirementType: course.requirement_type,
  isOnline: true,
});

export const isMandatory = (card: CourseCardRecord) => card.requirementType === 'mandatory';

/** The e-learning service verifies the exact text, so nothing in the link may be re-encoded. */
export function signedCourseLink(moduleId: number | string, userId: number | string): string {
  const link = `${k.api.EDUME_URL}e/m/${moduleId}?g=${k.defaultEduMeTeam}&e=${userId}`;
  // Signs the whole link as it stands before `&sig=` is added, so a new query parameter belongs in
  // `link`, not after the signature.
  const signature = hmac(sha256, utf8ToBytes(k.servicesKeys.EDU_ME_SECRET), utf8ToBytes(link));
  return `${link}&sig=${bytesToHex(signature)}`;
}
