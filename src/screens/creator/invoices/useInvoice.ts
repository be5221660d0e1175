import { useEffect, useRef, useState } from 'react';

import { accountApi, resultOf } from '@/api';
import type { GstInvoiceDetails } from '@/api/account/invoices';
import { useEdit, useMarkSaved } from '@/components/forms/edits';
import { hideSnackbar, showSnackbar } from '@/state/snackbar';

import { FETCH_FAILED, readDetails } from './gstRequests';
import { formOf, type InvoiceForm, statusOf, submissionOf } from './invoiceForm';

/** The invoicing form and its submission. `prefill` is ignored once the details are verified. */
export function useInvoice(loaded: GstInvoiceDetails, prefill: Partial<InvoiceForm>) {
  const [details, setDetails] = useState(loaded);
  const [saved, setSaved] = useState(() => formOf(loaded));
  const [form, setForm] = useState(statusOf(loaded) === 'completed' ? saved : { ...saved, ...prefill });
  const markSaved = useMarkSaved();
  useEdit(form, saved);
  useEffect(() => {
    if (form === saved) markSaved();
  }, [form, saved, markSaved]);
  const [isSending, setIsSending] = useState(false);
  const [isThanking, setIsThanking] = useState(false);
  const attempt = useRef<object>(undefined);

  function stopWaiting() {
    attempt.current = undefined;
    setIsSending(false);
  }

  async function submit() {
    if (attempt.current) return;
    const body = submissionOf(form);
    if (typeof body === 'string') return showSnackbar(body);
    hideSnackbar();
    const own = {};
    attempt.current = own;
    setIsSending(true);
    const { status, data } = await resultOf(accountApi.uploadGSTDetails, body);
    if (attempt.current !== own) return;
    stopWaiting();

    const isRefused = data?.status === 'failed';
    if (isRefused) showSnackbar('Your GST Verification is failed');
    else if (status !== 200) return showSnackbar('Unable to upload Invoice details.');
    else {
      setSaved(form);
      setIsThanking(true);
    }

    const fresh = await readDetails().catch(() => showSnackbar(FETCH_FAILED));
    if (!fresh) return;
    setDetails(fresh);
    // After a refusal the form keeps what was typed and drawn.
    if (isRefused) return;
    const stored = formOf(fresh);
    setSaved(stored);
    setForm((current) => (current === form || statusOf(fresh) === 'completed' ? stored : current));
  }

  return {
    form,
    change: (changes: Partial<InvoiceForm>) => setForm((current) => ({ ...current, ...changes })),
    status: statusOf(details),
    error: details.error_message,
    submit: () => void submit(),
    isSending,
    stopWaiting,
    isThanking,
    closeThanks: () => setIsThanking(false),
  };
}
