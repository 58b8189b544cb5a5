import { createContext, type ReactNode, use } from 'react';
import { type FieldValues, FormProvider, type UseFormReturn } from 'react-hook-form';

const SubmitContext = createContext<() => Promise<void>>(async () => {});

interface FormProps<Values extends FieldValues> {
  form: UseFormReturn<Values>;
  /** Gets the values once they are valid. */
  onSubmit?: ((values: Values) => unknown) | undefined;
  children?: ReactNode;
}

/** Holds the state of a form for the fields and the header inside it. */
export function Form<Values extends FieldValues>({ form, onSubmit, children }: FormProps<Values>) {
  const submit = form.handleSubmit(async (values) => {
    await onSubmit?.(values);
  });
  return (
    <FormProvider {...form}>
      <SubmitContext value={() => submit()}>{children}</SubmitContext>
    </FormProvider>
  );
}

/** Submits the surrounding form. */
export const useSubmitForm = () => use(SubmitContext);
