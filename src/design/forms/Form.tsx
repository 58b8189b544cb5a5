import { createContext, type ReactNode, use, useEffect, useRef, useState } from 'react';
import { type FieldValues, FormProvider, type UseFormReturn, useFormState } from 'react-hook-form';
import { followSave } from './followSave';

const SubmitContext = createContext<() => Promise<void>>(async () => {});
const HoldContext = createContext({ isHeld: false, hold: () => () => {} });

const isTouched = (dirty: unknown): boolean =>
  dirty === true || (typeof dirty === 'object' && dirty !== null && Object.values(dirty).some(isTouched));

/**
 * Tells, once the server has what was submitted, whether the user has changed nothing since. What they have changed is
 * measured against what was saved from then on.
 */
export type IsCurrent = (() => boolean) & {
  /** For a form that asks before it saves: begins what `isCurrent` measures, once the request does. */
  follow?: () => void;
};

interface FormProps<Values extends FieldValues> {
  form: UseFormReturn<Values>;
  /**
   * Gets the values once they are valid, and those of them that were changed: all that an edit should send. An answer
   * closes the form only while `isCurrent`: what was typed since would be lost.
   */
  onSubmit?: ((values: Values, changed: Partial<Values>, isCurrent: IsCurrent) => unknown) | undefined;
  /** Whether a question may come first, whose "Cancel" leaves the form as it was. */
  asksFirst?: boolean;
  children?: ReactNode;
}

/** Holds the state of a form for the fields and the header inside it. */
export function Form<Values extends FieldValues>({ form, onSubmit, asksFirst, children }: FormProps<Values>) {
  const { dirtyFields } = useFormState({ control: form.control });
  const [holds, setHolds] = useState(0);
  const [hold] = useState(() => () => {
    setHolds((count) => count + 1);
    return () => setHolds((count) => count - 1);
  });

  const stopFollowing = useRef(() => {});
  useEffect(() => () => stopFollowing.current(), []);

  const submit = () => {
    stopFollowing.current();
    const { isCurrent, stop } = followSave(form);
    stopFollowing.current = stop;
    if (!asksFirst) isCurrent.follow();
    return form.handleSubmit(async (values) => {
      const changes = Object.entries(values).filter(([name]) => isTouched(dirtyFields[name as never]));
      await onSubmit?.(values, Object.fromEntries(changes) as Partial<Values>, isCurrent);
    })();
  };
  return (
    <FormProvider {...form}>
      <SubmitContext value={submit}>
        <HoldContext value={{ isHeld: holds > 0, hold }}>{children}</HoldContext>
      </SubmitContext>
    </FormProvider>
  );
}

/** Submits the surrounding form. */
export const useSubmitForm = () => use(SubmitContext);

/** Holds what saves the surrounding form while something is on its way into it. */
export function useHoldForm(isBusy: boolean): void {
  const { hold } = use(HoldContext);
  useEffect(() => (isBusy ? hold() : undefined), [isBusy, hold]);
}

/** For whatever saves the surrounding form. */
export const useIsFormHeld = (): boolean => use(HoldContext).isHeld;
