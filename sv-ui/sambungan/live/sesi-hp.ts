import { bacaHp, simpanHp } from '../../host/simpanan-hp';
import { ambilKeadaan } from '../../inti/toko';
import type { KeadaanAplikasi, Toast } from '../../inti/toko/keadaan';

// Which live this phone has to do with.

type AdaSesi = Pick<KeadaanAplikasi, 'session'>;

export const cekSesiJalan = ({ session }: AdaSesi = ambilKeadaan()): boolean =>
  session !== null && session.status !== 'ended';

/** The live that was started from this phone. */
export const simpanSesiHp = (id: string): void => simpanHp('sesi', id);
export const bacaSesiHp = (): string => bacaHp('sesi');

/** The desktop's live that this phone controls. */
export const simpanSesiPengendali = (id: string): void => simpanHp('pengendali', id);
export const bacaSesiPengendali = (): string => bacaHp('pengendali');

/** The live whose game was begun on this phone: its page comes back in full screen. */
export const simpanGameMain = (id: string): void => simpanHp('main', id);
export const cekGameMain = (id: string): boolean => id !== '' && bacaHp('main') === id;

/** Where the live was started; "" without one. */
export function asalSesi({ session }: AdaSesi = ambilKeadaan(), tersimpan = bacaSesiHp()): '' | 'hp' | 'pc' {
  if (!session) return '';
  const { asal, id } = session;
  if (asal === 'hp' || asal === 'pc') return asal;
  return id === tersimpan ? 'hp' : 'pc';
}

/** The running live was started on this phone, whose screen its viewers see. Another device only follows it. */
export const cekLayarTersiar = ({ session }: AdaSesi = ambilKeadaan()): boolean =>
  Boolean(session?.id) && session!.id === bacaSesiHp();

/** The running live's game is played on this phone, behind whatever it shows. */
export const cekMainDiSini = ({ session }: AdaSesi = ambilKeadaan()): boolean =>
  cekLayarTersiar({ session }) || cekGameMain(session?.id ?? '');

/** Viewers see the running live's game from another phone, and this one was never asked to play it too. */
export const cekMainDiLain = ({ session }: AdaSesi = ambilKeadaan()): boolean =>
  session?.dunia?.terlihat === true && !cekMainDiSini({ session });

export const cekKendaliHp = ({ session }: AdaSesi = ambilKeadaan()): boolean =>
  Boolean(session?.id) && (session!.asal === 'hp' || session!.id === bacaSesiPengendali());

/** The toasts that the phone shows: none on a screen that viewers may see. */
export const pilahToast = (keadaan: Pick<KeadaanAplikasi, 'session' | 'toasts'> = ambilKeadaan()): Toast[] =>
  cekSesiJalan(keadaan) ? [] : keadaan.toasts;
