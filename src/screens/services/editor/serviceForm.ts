/*
 * Converts a service between the backend's record, the values held by the form and the save
 * request. `newForm` or `formOf` gives the starting values, `changesOf` merges what other screens
 * return, `serviceProblem` checks before sending, and `requestOf` builds the body. After an edit,
 * `savedPrice` brings the price text in line with what was sent.
 */
import type { ProviderContactDetails, ServiceKind, ServiceRecord, ServiceSaveRequest } from '@/api/account/services';
import { firstProblem } from '@/components/forms/problems';
import { appConfig } from '@/config/app';
import { isEmail } from '@/lib/format/checks';
import { convertToLocalString } from '@/lib/format/numbers';
import { isBlank, readAmount, readPrice, textOf } from '@/lib/format/typedNumbers';
import type { ServiceFormResult } from '@/navigation/params/services';

export type ServiceForm = {
  type: ServiceKind;
  name: string;
  description: string;
  contact?: ProviderContactDetails;
  duration?: number;
  /**
   * Kept as typed, so unfinished or invalid input survives until the check.
   */
  pricing: string;
  /** The price that the service had when the form opened. */
  storedPrice?: number;
  responseTime: string;
  scheduleId?: string;
  questions: string[];
};

/**
 * Duration and response time are both filled in whatever the kind, though the editor shows just
 * one of them.
 */
export const newForm = (type: ServiceKind, contact?: ProviderContactDetails): ServiceForm => ({
  type,
  name: '',
  description: '',
  contact,
  duration: 15,
  pricing: '',
  responseTime: '1',
  questions: [],
});

/**
 * Fills the gaps of a stored record. A blank schedule id becomes undefined, because the editor's
 * `??` fallback to the first schedule would let an empty text through. A missing response time
 * becomes '1'.
 */
export const formOf = (service: ServiceRecord): ServiceForm => ({
  type: service.type,
  name: service.name ?? '',
  description: service.description ?? '',
  contact: service.contactDetails,
  duration: service.duration === undefined ? undefined : Number(service.duration),
  pricing: textOf(service.price),
  storedPrice: service.price,
  responseTime: textOf(service.responseTime) || '1',
  scheduleId: service.schedule_id || undefined,
  questions: service.questions ?? [],
});

/** The changes that the question screen or the availability screen returned. */
export function changesOf(
  { question, dataKey, scheduleId }: ServiceFormResult,
  { questions }: ServiceForm,
): Partial<ServiceForm> {
  // A schedule id takes precedence over a question in the same result.
  if (scheduleId) return { scheduleId };
  if (question === undefined) return {};
  // Builds a new array and leaves the held one untouched.
  if (dataKey === undefined) return { questions: [...questions, question] };
  return { questions: questions.map((text, position) => (position === dataKey ? question : text)) };
}

/**
 * Returns the first problem in the order listed, or undefined. The phone is required for audio
 * calls, the email for audio and video calls; other kinds pass without contact details. The blank
 * checks come before the format checks, so an empty field gets the message that asks for it.
 */
export function serviceProblem(form: ServiceForm, isEdit: boolean) {
  const { type, contact, pricing } = form;
  const { MIN_PRICE, MAX_PRICE } = appConfig.OFFERING;
  const needsPhone = type === 'audio_call';
  const needsEmail = needsPhone || type === 'video_call';
  // Not a number for text such as '1.000'. Both range comparisons are then false, which is why a
  // separate check follows them.
  const price = readAmount(pricing);
  return firstProblem<ServiceForm>(
    [isBlank(form.name) && 'name', 'Please enter the Name of Service'],
    [isBlank(form.description) && 'description', 'Please enter the Description of Service'],
    [
      needsPhone && isBlank(contact?.phone) && 'contact.phone',
      isEdit ? 'Please enter your  business contact number' : 'Please enter your business contact number',
    ],
    [needsEmail && isBlank(contact?.email) && 'contact.email', 'Please enter the Secondary email for this Service'],
    [needsEmail && !isEmail(contact?.email) && 'contact.email', 'Please enter the a valid email.'],
    [isBlank(pricing) && 'pricing', 'Please enter the Pricing of Service'],
    [
      (price < MIN_PRICE || price > MAX_PRICE) && 'pricing',
      `Please enter the Pricing of Service in range ₹${convertToLocalString(MIN_PRICE)} to ₹${convertToLocalString(MAX_PRICE)}.`,
    ],
    [Number.isNaN(price) && 'pricing', 'Pricing should be number'],
  );
}

/** The price once it was saved, without the decimals that were typed. */
export function savedPrice(form: ServiceForm) {
  // Must read the price with the same arguments as `requestOf`, so that the form ends up holding
  // what was sent.
  const storedPrice = readPrice(form.pricing, form.storedPrice);
  return { pricing: textOf(storedPrice), storedPrice };
}

export function requestOf(form: ServiceForm): ServiceSaveRequest {
  // The default turns a missing duration into an explicit null, as for a text query.
  const { type, name, description, contact, duration = null, scheduleId, questions, responseTime } = form;
  const price = readPrice(form.pricing, form.storedPrice);
  const data = { name, description, duration, price, scheduleId, questions, responseTime };
  // The fallback object lets a form without contact details through; destructuring undefined would
  // throw.
  const { email = '', phone = '', country_code } = contact ?? {};
  // The shape depends on the kind: a video call sends the email alone, even if the form also holds
  // a phone number.
  if (type === 'video_call') return { type, contactDetails: { email }, data };
  if (type === 'audio_call') {
    // The form's flat `phone` and `country_code` become a nested object with `number` and
    // `countryCode`.
    return { type, contactDetails: { phone: { number: phone, countryCode: country_code }, email }, data };
  }
  // Other kinds send the contact as the form holds it, which may be undefined.
  return { type, contactDetails: contact, data };
}
