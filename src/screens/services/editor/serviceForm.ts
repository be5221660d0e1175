import type { ProviderContactDetails, ServiceKind, ServiceRecord, ServiceSaveRequest } from '@/api/account/services';
import { appConfig } from '@/config/app';
import { isEmail } from '@/lib/format/checks';
import { convertToLocalString } from '@/lib/format/numbers';
import { isBlank, readAmount, textOf } from '@/lib/format/typedNumbers';
import type { ServiceFormResult } from '@/navigation/params/services';

export type ServiceForm = {
  type: ServiceKind;
  name: string;
  description: string;
  contact?: ProviderContactDetails;
  duration?: number;
  pricing: string;
  /** The price that the service had when the form opened. */
  storedPrice?: number;
  responseTime: string;
  scheduleId?: string;
  questions: string[];
};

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

/** Applies what the question screen or the availability screen returned. */
export function withResult(form: ServiceForm, { question, dataKey, scheduleId }: ServiceFormResult): ServiceForm {
  if (scheduleId) return { ...form, scheduleId };
  if (question === undefined) return form;
  const questions =
    dataKey === undefined
      ? [...form.questions, question]
      : form.questions.map((text, position) => (position === dataKey ? question : text));
  return { ...form, questions };
}

/** Returns the message for the first invalid field. */
export function findProblem({ type, name, description, contact, pricing }: ServiceForm, isEdit: boolean) {
  const { MIN_PRICE, MAX_PRICE } = appConfig.OFFERING;
  if (isBlank(name)) return 'Please enter the Name of Service';
  if (isBlank(description)) return 'Please enter the Description of Service';
  if (type === 'audio_call' && isBlank(contact?.phone)) {
    return isEdit ? 'Please enter your  business contact number' : 'Please enter your business contact number';
  }
  if (type === 'audio_call' || type === 'video_call') {
    if (isBlank(contact?.email)) return 'Please enter the Secondary email for this Service';
    if (!isEmail(contact?.email)) return 'Please enter the a valid email.';
  }
  if (isBlank(pricing)) return 'Please enter the Pricing of Service';
  const price = readAmount(pricing);
  if (price < MIN_PRICE || price > MAX_PRICE) {
    return `Please enter the Pricing of Service in range ₹${convertToLocalString(MIN_PRICE)} to ₹${convertToLocalString(MAX_PRICE)}.`;
  }
  return Number.isNaN(price) ? 'Pricing should be number' : undefined;
}

export function requestOf(form: ServiceForm): ServiceSaveRequest {
  const { type, name, description, contact, duration = null, scheduleId, questions, responseTime } = form;
  const typedPrice = readAmount(form.pricing);
  // An untouched price keeps its decimals.
  const price = typedPrice === form.storedPrice ? typedPrice : Math.trunc(typedPrice);
  const data = { name, description, duration, price, scheduleId, questions, responseTime };
  const { email = '', phone = '', country_code } = contact ?? {};
  if (type === 'video_call') return { type, contactDetails: { email }, data };
  if (type === 'audio_call') {
    return { type, contactDetails: { phone: { number: phone, countryCode: country_code }, email }, data };
  }
  return { type, contactDetails: contact, data };
}
