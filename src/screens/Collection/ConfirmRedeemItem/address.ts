/*
 * Defines the fields of the address form and converts what the user typed into the address to
 * send. The order of `FIELDS` decides the order on the screen and that of the missing fields. The
 * address is built even if fields are missing, so callers have to look at `missing` before they
 * use it.
 */
import type { TextInputProps } from 'react-native';

interface Field extends Pick<TextInputProps, 'autoComplete' | 'inputMode'> {
  name: 'email' | 'fullname' | 'address1' | 'address2' | 'city' | 'country' | 'postalcode';
  label: string;
  placeholder: string;
}

export const FIELDS: Field[] = [
  {
    name: 'email',
    label: 'Email address',
    placeholder: 'sam@example.com',
    autoComplete: 'email',
    inputMode: 'email',
  },
  { name: 'fullname', label: 'Full name', placeholder: 'Sam Sample', autoComplete: 'name' },
  { name: 'address1', label: 'Address 1', placeholder: '1 Sample Street', autoComplete: 'address-line1' },
  { name: 'address2', label: 'Address 2', placeholder: 'Flat 2', autoComplete: 'address-line2' },
  { name: 'city', label: 'City', placeholder: 'Sampleton, Samplestate' },
  { name: 'country', label: 'Country', placeholder: 'Sampleland', autoComplete: 'country' },
  { name: 'postalcode', label: 'ZIP/Postal Code', placeholder: '00000', autoComplete: 'postal-code' },
];

export type FieldName = Field['name'];
/**
 * A field that the user hasn't touched has no key here, which counts the same as an empty text.
 */
export type AddressForm = Partial<Record<FieldName, string>>;

/** The address in the format that the service expects. */
export interface PostalAddress {
  name: string;
  email: string;
  /**
   * Both address lines, joined with a comma. Without a second line, '5 Long Road' becomes '5 Long
   * Road, '.
   */
  address: string;
  city: string;
  country: string;
  postalcode: string;
}

/** Returns the entered address, and the required fields that are still empty, in the order of the form. */
export function readAddress(form: AddressForm): { missing: FieldName[]; address: PostalAddress } {
  // Trimming comes before the check for emptiness, so a field with only spaces counts as missing.
  const read = (name: FieldName) => (form[name] ?? '').trim();
  // The second address line is the one optional field.
  const isMissing = ({ name }: Field) => read(name) === '' && name !== 'address2';
  return {
    missing: FIELDS.filter(isMissing).map(({ name }) => name),
    address: {
      name: read('fullname'),
      email: read('email'),
      address: `${read('address1')}, ${read('address2')}`,
      city: read('city'),
      country: read('country'),
      postalcode: read('postalcode'),
    },
  };
}
