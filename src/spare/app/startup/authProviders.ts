/*
 * Reshapes the sign-in providers of the realm settings for a form and keeps the latest list in a
 * module variable.
 */
import type { RealmSettings } from '../../../core/realm/types';

type Providers = NonNullable<RealmSettings['authenticationProviders']>;

/**
 * Missing fields become an empty list. Entries keep the order they came in; `order` is only passed
 * on.
 */
const toProvider = ({ signUpUrl, name, fields, order }: Providers[number]) => ({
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
});

/** How viewers of this tenant may sign in, as a form reads it. */
export let AUTH_PROVIDERS: ReturnType<typeof toProvider>[] = [];

export function updateAuthProviders(settings?: RealmSettings | null): void {
  // Replaces the whole list, so missing settings empty it.
  AUTH_PROVIDERS = (settings?.authenticationProviders ?? []).map(toProvider);
}
