/*
 * Builds on first use the object that copies an account's settings into its games, wired to the
 * service, the loaders and the store; later callers get the same one.
 */
import { buatMigrasiPerGame } from '../../aksi/per-game/setelan-game';
import { modeHp } from '../../host/info-hp';
import { panggilApi } from '../../inti/api';
import { saatLepasAkun } from '../../inti/api/milik-akun';
import { muatSemuaDok } from '../../inti/dokumen';
import { muatOverlay } from '../../inti/overlay';
import { tampilkanToast, ubahKeadaan } from '../../inti/toko';

const teksMigrasiSelesai = 'Setelan Global sudah disalin ke setiap game';

type MigrasiPerGame = ReturnType<typeof buatMigrasiPerGame>;
let migrasi: MigrasiPerGame | undefined;

/** The one-time copy of the account's settings into every game. */
export function migrasiPerGame(): MigrasiPerGame {
  if (migrasi) return migrasi;
  migrasi = buatMigrasiPerGame({
    post: () => panggilApi('/v1/pergame/migrasi', { method: 'POST' }),
    muatUlang: () => Promise.all([muatSemuaDok(), muatOverlay()]),
    selesai(hasil: string) {
      // A missing perGameV counts as 0 and becomes 1, while a higher one such as 3 stays. Without
      // an account the store is left as it is.
      ubahKeadaan(({ me }) => (me ? { me: { ...me, perGameV: Math.max(1, me.perGameV ?? 0) } } : {}));
      if (hasil === 'ok' && !modeHp) tampilkanToast(teksMigrasiSelesai);
    },
  });
  saatLepasAkun(migrasi.lupakan);
  return migrasi;
}
