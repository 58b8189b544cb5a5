import { useCreateAuthenticatedWebviewTokenMutation } from '@/graphql/operations.generated';

/** For pages of the server that know who opens them: each address holds a token that works once. */
export function useGetAuthenticatedWebviewUrl() {
  const [createToken] = useCreateAuthenticatedWebviewTokenMutation();
  return async (builder: (token: string) => string): Promise<string> => {
    const { data } = await createToken();
    const token = data?.createAuthenticatedWebviewToken?.authenticatedWebviewToken;
    if (!token) throw new Error('There is no token for this page');
    return builder(token);
  };
}
