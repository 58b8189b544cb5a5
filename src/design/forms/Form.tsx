import { createContext, type ReactNode, use } from 'react';
import { type FieldValues, FormProvider, type UseFormReturn, useFormState } from 'react-hook-form';

const SubmitContext = createContext<() => Promise<void>>(async () => {});

/**
 * For a form over something that others may change meanwhile, with its `values`: what nobody has touched here follows
 * the server.
 */
export const followServer = { keepDirty: true, keepDirtyValues: true, keepErrors: true, keepTouched: true };

const isTouched = (dirty: unknown): boolean =>
  dirty === true || (typeof dirty === 'object' && dirty !== null && Object.values(dirty).some(isTouched));

interface FormProps<Values extends FieldValues> {
  form: UseFormReturn<Values>;
  /** Gets the values once they are valid, and those of them that were changed: all that an edit should send. */
  onSubmit?: ((values: Values, changed: Partial<Values>) => unknown) | undefined;
  children?: ReactNode;
}

/** Holds the state of a form for the fields and the header inside it. */
export function Form<Values extends FieldValues>({ form, onSubmit, children }: FormProps<Values>) {
  const { dirtyFields } = useFormState({ control: form.control });
  const submit = form.handleSubmit(async (values) => {
    const changes = Object.entries(values).filter(([name]) => isTouched(dirtyFields[name as never]));
    await onSubmit?.(values, Object.fromEntries(changes) as Partial<Values>);
  });
  return (
    <FormProvider {...form}>
      <SubmitContext value={() => submit()}>{children}</SubmitContext>
    </FormProvider>
  );
}

/** Submits the surrounding form. */
export const useSubmitForm = () => use(SubmitContext);
