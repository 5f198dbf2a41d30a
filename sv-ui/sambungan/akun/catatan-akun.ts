import { adalahRekam } from '../../../sv-game/shared/bersih/saring';
import { modeHp } from '../../host/info-hp';
import { betulkanUrlLokal, panggilApi } from '../../inti/api';
import { gantiAkun } from '../../inti/api/token';
import { simpananLokal } from '../../inti/dasar/simpanan-lokal';
import { gabungRilisAkun } from '../../inti/katalog/katalog-game';
import { ambilKeadaan, ubahKeadaan } from '../../inti/toko';
import type { AkunSaya } from '../../inti/toko/keadaan';
import { ikutiSesi, ubahanSesi } from '../live/ikuti-sesi';
import { bersihkanAkun } from './bersih-akun';

// The account record: asking the service for it, and putting it into the store.

const JALUR_AKUN = modeHp ? '/v1/me?klien=hp' : '/v1/me';

export async function muatUlangAkun(): Promise<void> {
  terapkanAkun(await panggilApi<'akun'>(JALUR_AKUN));
}

let muatUlangTertunda = false;

function jadwalkanMuatUlangAkun(): void {
  if (muatUlangTertunda) return;
  muatUlangTertunda = true;
  setTimeout(() => {
    muatUlangTertunda = false;
    if (ambilKeadaan().me) muatUlangAkun().catch(() => {});
  });
}

/** Puts an account record into the store; without a `session` field the running session stays as it is. */
export function terapkanAkun(masuk: unknown): void {
  if (!adalahRekam(masuk)) return;
  const akun = bersihkanAkun(masuk);
  const idLama = ambilKeadaan().me?.id;
  if (idLama && akun.id && akun.id !== idLama) gantiAkun();
  const lama = ambilKeadaan().me;
  const { me: gabungan, berubah } = gabungRilisAkun(akun, lama);
  const me: AkunSaya = { ...gabungan };
  if (me.overlayUrl) me.overlayUrl = betulkanUrlLokal(me.overlayUrl);
  const pilihan25 = lama?.tampilan25;
  if (me.tampilan25 === undefined && typeof pilihan25 === 'boolean' && !berubah.includes('fitur:tanjakan25')) {
    me.tampilan25 = pilihan25;
  }
  if (berubah.length) jadwalkanMuatUlangAkun();
  const { session } = akun;
  ubahKeadaan((keadaan) => ({
    me,
    onboarded: Boolean(me.tiktok?.handle || me.admin),
    overlays: me.overlays ?? 0,
    ...(session !== undefined && ubahanSesi({ ...keadaan, me }, session)),
  }));
  if (session !== undefined) ikutiSesi(session);
  tentukanModeAplikasi();
}

/** News on the account's own socket. A record of another account is none: the service is asked what holds. */
export function terimaKabarAkun(masuk: unknown): void {
  const idLama = ambilKeadaan().me?.id;
  const id = adalahRekam(masuk) && bersihkanAkun(masuk).id;
  if (idLama && id && id !== idLama) jadwalkanMuatUlangAkun();
  else terapkanAkun(masuk);
}

/** What only somebody who has used the app before has stored. */
const JEJAK_PEMAKAI_LAMA = ['liveGame', 'aksiMode', 'cermin', 'cerminTata', 'hotkeys', 'riwayatPeriode'];

/** New streamers begin with the simple app, returning ones with the complete one. */
function tentukanModeAplikasi(): 'sederhana' | 'lengkap' {
  let mode = simpananLokal.get<unknown>('modeApp', '');
  if (mode !== 'sederhana' && mode !== 'lengkap') {
    const lama = JEJAK_PEMAKAI_LAMA.some((nama) => simpananLokal.get<unknown>(nama, undefined) !== undefined);
    mode = ambilKeadaan().onboarded || lama ? 'lengkap' : 'sederhana';
    simpananLokal.set('modeApp', mode);
  }
  const modeApp = mode as 'sederhana' | 'lengkap';
  if (ambilKeadaan().modeApp !== modeApp) ubahKeadaan({ modeApp });
  return modeApp;
}
