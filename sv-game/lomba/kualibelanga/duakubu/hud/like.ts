/*
 * Counts likes per person and shows them as a short stack of pills that grows upwards. catatLike
 * is fed by the core's like event and changes the list in place; gambarLike reads the same list in
 * each frame and leaves out what is too old, without removing it. Entries leave the list only when
 * newer ones push them out.
 */
import type { OpsiAvatar } from '../../../../runtime/kanvas/dua-kubu/dasar';
import type { Tim } from '../../../../shared/tim';
import { tulisPasDuaKubu } from '../../../dua-kubu/teks';
import { gambarPelatLomba, type OpsiTeksLomba, ukurTeksLomba } from '../../../mesin/kanvas';
import { PALET_KUALIBELANGA as PALET, WARNA_TIM_KUALIBELANGA as WARNA } from '../../palet';
import type { HitunganLike, KonteksDuaKubuKualibelanga } from '../konteks';
import { TATA_HUD_DUAKUBU_KUALIBELANGA as TATA } from '../tetapan';

const MAKS = 3;
const UMUR = 3;

const avatar: OpsiAvatar = { nama: '', tebal: 2 };
const gaya: OpsiTeksLomba = { align: 'left', huruf: 'teks', tebal: 3, bayang: false };

/**
 * Likes from one person on one team add up as long as the last came under UMUR seconds ago.
 * Otherwise a new entry is added, and beyond MAKS the first in the list goes.
 */
export function catatLike(
  daftar: HitunganLike[],
  { tim, nama, n }: { tim: Tim; nama: string; n: number },
  now: number,
) {
  const ada = daftar.find((satu) => satu.tim === tim && satu.nama === nama && now - satu.tAkhir < UMUR);
  // The start is moved up to half a second ago at most. An entry begun at 10 and liked again at 12
  // starts at 11.5: it lives until 14.5, yet is past its fade-in and does not blink.
  if (ada) Object.assign(ada, { n: ada.n + n, tAkhir: now, t0: Math.max(ada.t0, now - 0.5) });
  else if (daftar.push({ tim, nama, foto: '', n, t0: now, tAkhir: now }) > MAKS) daftar.shift();
}

/** Who has just liked, and how often. */
export function gambarLike({ ctx, A, T, V }: KonteksDuaKubuKualibelanga) {
  const dasar = ctx.globalAlpha;
  let y: number = TATA.like.y;
  for (const like of V.like) {
    const umur = A.umur(like);
    // Skipped before y changes, so an old entry leaves no hole in the stack.
    if (umur < 0 || umur >= UMUR) continue;
    const { gelap, terang } = WARNA[like.tim];
    const teks = `${like.nama} ♥ ×${T.fmt(like.n)}`;
    const w = Math.min(TATA.like.maksW, ukurTeksLomba(teks, 16, 'teks') + 50);
    // The right edge is fixed, and a longer text widens the pill to the left until maksW.
    const kiri = TATA.like.x - w;
    // Fades in over 0.2 s and out over the last 0.4 s, on top of the opacity found at the start.
    ctx.globalAlpha = dasar * Math.min(1, umur / 0.2) * Math.min(1, (UMUR - umur) / 0.4);
    gambarPelatLomba(ctx, kiri, y - 16, w, 32, 16, gelap, 2, terang);
    avatar.nama = like.nama;
    avatar.foto = like.foto;
    avatar.cincin = terang;
    T.avatar(ctx, kiri + 17, y, 12, avatar);
    gaya.maksW = w - 46;
    tulisPasDuaKubu(ctx, teks, kiri + 36, y, 16, PALET.putih, gaya);
    y -= TATA.like.jarak;
  }
  ctx.globalAlpha = dasar;
}
