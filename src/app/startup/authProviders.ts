/*
 * Turns the sign-in providers of the tenant's settings into the shape kept in AUTH_PROVIDERS,
 * which is empty until updateAuthProviders has run.
 */
import type { RealmSettings } from '../../core/realm/types';

type AuthProviderField = {
  id: string;
  type?: string;
  placeholder?: string;
  size?: string;
  error?: string;
  empty?: string;
  required?: boolean;
  order?: number;
};

type AuthProvider = {
  name: string;
  signUpUrl?: string;
  order: number;
  fields: AuthProviderField[];
};

/** How viewers of this tenant may sign in. */
export let AUTH_PROVIDERS: AuthProvider[] = [];

/**
 * Replaces the whole list, so missing settings empty it. Importers see the new array through the
 * live binding, but a copy of the old reference goes stale. Types and sizes are lower-cased, so
 * 'TEXT' becomes 'text'.
 */
export function updateAuthProviders(settings?: RealmSettings | null): void {
  AUTH_PROVIDERS = (settings?.authenticationProviders ?? []).map(
    ({ signUpUrl, name, fields, order }) => ({
      signUpUrl,
      name,
      order,
      fields: (fields ?? []).map((field) => ({
        id: field.fieldName,
        type: field.fieldType?.toLowerCase(),
        placeholder: field.fieldLabel,
        size: field.fieldSize?.toLowerCase(),
        error: field.invalidMessageLabel,
        empty: field.isRequiredMessageLabel,
        required: field.required,
        order: field.order,
      })),
    }),
  );
}
