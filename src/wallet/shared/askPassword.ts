import { contactService } from '@/app/session/contactService';
import { PasscodeSheet } from '@/ui/dialogs/PasscodeSheet';

/** The password box, with customer service for whoever has forgotten his. */
export const askPassword = (options: Parameters<typeof PasscodeSheet>[0]) =>
  PasscodeSheet({ ...options, onService: contactService });
