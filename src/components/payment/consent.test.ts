import { expect, test } from 'vitest';
import { createConsent } from './consent';

test('all warnings of a check are in one question, and none of them is asked again', async () => {
  const questions: string[] = [];
  const consent = createConsent(async (warning) => questions.push(warning) < 3);
  expect(consent.isAccepted(undefined, '')).toBe(true);
  expect(await consent.askUser()).toBe(false); // nothing to ask: the check has failed for another reason
  expect(consent.isAccepted('late', undefined, 'paid', 'late')).toBe(false);
  expect(await consent.askUser()).toBe(true);
  expect(consent.isAccepted('paid')).toBe(true);
  expect(consent.isAccepted('late', 'new')).toBe(false);
  expect(await consent.askUser()).toBe(true);
  expect(consent.isAccepted('refused')).toBe(false);
  expect(await consent.askUser()).toBe(false);
  expect(consent.isAccepted('refused')).toBe(false);
  expect(questions).toEqual(['late\npaid', 'new', 'refused']);
});
