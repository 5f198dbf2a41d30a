import { ambilMilik, keRekam } from '../../../sv-game/shared/bersih/saring';
import type { AkunSaya, KeadaanAplikasi, PenontonRilis } from '../toko/keadaan';
import { KATALOG_GAME } from './daftar-game';
import {
  fiturDuaKubu,
  fiturLiveHp,
  fiturTanggaMelayang,
  fiturTanjakan2d,
  fiturTanjakan25,
  fiturTanjakanPoles,
  kunciFiturGame,
  PENONTON_RILIS,
} from './fitur';

// Features and games reach administrators first. The service can open or close each for everybody or for one account.

type AdaAkun = Pick<KeadaanAplikasi, 'me'>;

const HANYA_ADMIN = new Set([
  fiturTanjakan25,
  fiturLiveHp,
  fiturDuaKubu,
  fiturTanggaMelayang,
  fiturTanjakanPoles,
  fiturTanjakan2d,
  ...KATALOG_GAME.filter(({ id, uji }) => uji || id === 'royale').map(({ id }) => kunciFiturGame(id)),
]);

/** Features that a developer who is no administrator does not get early. */
const TANPA_DEV = new Set([fiturDuaKubu, fiturTanggaMelayang, fiturTanjakanPoles, fiturTanjakan2d]);

export const penontonBawaan = (kunci: string): PenontonRilis => (HANYA_ADMIN.has(kunci) ? 'admin' : 'semua');

const penontonAkun = (akun: AkunSaya | null, kunci: string): PenontonRilis | undefined =>
  PENONTON_RILIS.find((isi) => isi === ambilMilik(keRekam(akun?.rilis?.keadaan), kunci));

/** Whom a feature reaches. */
export const keadaanFitur = ({ me }: AdaAkun, kunci: string): PenontonRilis =>
  penontonAkun(me, kunci) ?? penontonBawaan(kunci);

/** Whether the account may use a feature: by the service's word on this account, else by the feature's audience. */
export function cekFiturAkun(akun: AkunSaya | null, kunci: string, bawaan: PenontonRilis = 'semua'): boolean {
  const boleh = ambilMilik(keRekam(akun?.rilis?.boleh), kunci);
  if (typeof boleh === 'boolean') return boleh;
  if ((penontonAkun(akun, kunci) ?? bawaan) !== 'admin') return true;
  if (!akun) return false;
  const admin = Boolean(akun.admin);
  if (kunci === fiturTanjakan25) return akun.tampilan25 ?? admin;
  return admin || (!TANPA_DEV.has(kunci) && Boolean(akun.dev));
}

export const cekFiturBoleh = ({ me }: AdaAkun, kunci: string): boolean =>
  cekFiturAkun(me, kunci, penontonBawaan(kunci));

export const cekTampilan25 = (keadaan: AdaAkun): boolean => cekFiturBoleh(keadaan, fiturTanjakan25);

const idAkun = ({ id, account }: AkunSaya): string | undefined => id ?? account?.id;

/**
 * A new record of the same account without the decisions that the old one had keeps them, unless the feature's audience
 * has changed since. `berubah` names those features: the account has to be asked for again.
 */
export function gabungRilisAkun(baru: AkunSaya, lama: AkunSaya | null): { me: AkunSaya; berubah: string[] } {
  const [rilisBaru, rilisLama] = [baru.rilis, lama?.rilis];
  if (!lama || !rilisBaru?.boleh || !rilisLama?.boleh || idAkun(baru) !== idAkun(lama))
    return { me: baru, berubah: [] };
  const hilang = Object.entries(rilisLama.boleh).filter(
    ([kunci, boleh]) => typeof boleh === 'boolean' && typeof ambilMilik(rilisBaru.boleh!, kunci) !== 'boolean',
  );
  if (!hilang.length) return { me: baru, berubah: [] };
  const sama = ([kunci]: [string, boolean]) =>
    ambilMilik(rilisBaru.keadaan ?? {}, kunci) === ambilMilik(rilisLama.keadaan ?? {}, kunci);
  const boleh = { ...rilisBaru.boleh, ...Object.fromEntries(hilang.filter(sama)) };
  return {
    me: { ...baru, rilis: { ...rilisBaru, boleh } },
    berubah: hilang.filter((isi) => !sama(isi)).map(([kunci]) => kunci),
  };
}
