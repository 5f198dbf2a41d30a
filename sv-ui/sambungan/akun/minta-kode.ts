import { panggilApi } from '../../inti/api';

/** Has the service send a sign-in code. A leaf: the sign-in screens need nothing more of the account before the code. */
export const mintaKodeMasuk = (email: string): Promise<{ devCode?: string }> =>
  panggilApi<'kode'>('/v1/auth/email/start', { method: 'POST', auth: false, body: { email } });
