import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { type FieldValues, FormProvider, type UseFormReturn, useFormState } from 'react-hook-form';
import type { TextInputKeyPressEvent } from 'react-native';
import { isSendKey } from '@/platform/keyboard/isSendKey';

const SubmitContext = createContext<() => Promise<void>>(async () => {});
const HoldContext = createContext({ isHeld: false, hold: () => () => {} });

interface FormProps<Values extends FieldValues> {
  /** While it is being saved, nothing else can save it. */
  form: UseFormReturn<Values> & { isSaving?: boolean };
  /** Gets the values once they are valid. */
  onSubmit?: ((values: Values) => unknown) | undefined;
  children?: ReactNode;
}

/** Holds the state of a form for the fields and the header inside it. */
export function Form<Values extends FieldValues>({ form, onSubmit, children }: FormProps<Values>) {
  const [holds, setHolds] = useState(0);
  const [hold] = useState(() => () => {
    setHolds((count) => count + 1);
    return () => setHolds((count) => count - 1);
  });
  const submit = () => form.handleSubmit(async (values) => void (await onSubmit?.(values)))();
  return (
    <FormProvider {...form}>
      <SubmitContext value={submit}>
        <HoldContext value={{ isHeld: holds > 0 || Boolean(form.isSaving), hold }}>{children}</HoldContext>
      </SubmitContext>
    </FormProvider>
  );
}

/** Submits the surrounding form. */
export const useSubmitForm = () => use(SubmitContext);

/** Inputs of a line of text from which Enter saves the surrounding form. On phones that key closes the keyboard. */
export function useEnterToSave() {
  const submit = useSubmitForm();
  const isHeld = useIsFormHeld();
  const { isDirty, isSubmitting } = useFormState();
  return {
    onKeyPress(event: TextInputKeyPressEvent) {
      if (isSendKey(event) && isDirty && !isSubmitting && !isHeld) void submit();
    },
  };
}

/** Holds what saves the surrounding form while something is on its way into it. */
export function useHoldForm(isBusy: boolean): void {
  const { hold } = use(HoldContext);
  useEffect(() => (isBusy ? hold() : undefined), [isBusy, hold]);
}

/** For whatever saves the surrounding form. */
export const useIsFormHeld = (): boolean => use(HoldContext).isHeld;
