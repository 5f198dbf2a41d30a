/*
 * Puts badges on stones around the host with the face, name and amount of the senders whose gifts
 * moved him. gambarLencanaJejak searches outwards from the host, asks jejakDi whether a trail
 * marks the step, and turns the step into a screen point. That point must be clear of viewers, the
 * host and the boxes to avoid before a badge is drawn. Places are worked out anew on each call, so
 * a badge can vanish when something moves in front of it.
 */
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import { fmtAngka } from '../../../shared/angka';
import type { Sisi } from '../../../shared/tangga/sisi';
import { PALET } from '../../gaya';
import { gambarPelat, masukKe } from '../../hud/pelat';
import { arahSisi, PUTIH, potongNama, TANDA_SISI, TEKS_MAKS } from '../../hud/teks';
import type { TitikGambar } from '../../jalur';
import { keadaanTangga as S } from '../../keadaan';
import type { Ctx } from '../../seni/kanvas';
import { type OpsiTeksHias, teksHias, ukurTeksTangga } from '../../seni/teks';
import { avatarNama, gambarChipAvatar } from '../avatar';
import { type JejakM, type KotakLayar, keadaanMelayang } from '../keadaan';
import { presetKualitasM } from '../kualitas';
import { diPojokLarangan, menabrakKotak, Y_BATAS_ATAS } from '../penonton/tempat';
import type { PenontonTampil } from '../penonton/tipe';
import { titikBatuLayar } from './letak';

// Badges on the stones near the host name the senders whose gifts carried him there.

const JARAK_TANDA_JEJAK = 12;
/** Badges stand between these distances from the host, in steps. */
const [JARAK_MIN, JARAK_MAKS] = [2, 40];
const [SEPARUH_LEBAR, TINGGI_LENCANA] = [34, 64];
const RUPA = {
  naik: { cincin: PALET.naikTerang, pil: 'rgba(11,110,138,.95)' },
  turun: { cincin: PALET.turunTerang, pil: 'rgba(168,36,32,.95)' },
};
const LABEL: OpsiTeksHias = { huruf: 'teks', tebal: 0 };

const titik = { x: 0, y: 0 };

const teksJejak = hafalkan(
  (nama: string, sisi: Sisi, jumlah: number) => `${potongNama(nama, 10)} ${TANDA_SISI[sisi]}${fmtAngka(jumlah)}`,
  TEKS_MAKS,
);

/** The oldest trail that has a badge on this step. */
function jejakDi(n: number): JejakM | null {
  for (const jejak of keadaanMelayang.jejakM) {
    // Counts steps from the trail's start in its own direction. A rising trail from 100 to 130 has
    // badges at 100, 112 and 124.
    const sejauh = (n - jejak.n0) * arahSisi(jejak.sisi);
    if (sejauh >= 0 && sejauh <= Math.abs(jejak.n1 - jejak.n0) && sejauh % JARAK_TANDA_JEJAK === 0) return jejak;
  }
  return null;
}

/** By place, not by seat: one on a cloud covers a badge as well as one on its stone. */
function tertutupPenonton({ x, y }: TitikGambar, penonton: readonly PenontonTampil[]): boolean {
  for (const satu of penonton) {
    if (Math.abs(satu.x - x) < 2 * SEPARUH_LEBAR && Math.abs(satu.y - y) < TINGGI_LENCANA) return true;
  }
  return false;
}

/**
 * The point is the badge's foot, and its box reaches 34 to either side and 64 up.
 */
function adaRuang({ x, y }: TitikGambar, hindar: readonly KotakLayar[], host: TitikGambar): boolean {
  const atas = y - TINGGI_LENCANA;
  if (x < 40 || x > 630 || atas < Y_BATAS_ATAS || y > 1250 || diPojokLarangan(x - SEPARUH_LEBAR, y)) return false;
  // Keeps the host's figure free: with host.y at 800, a badge less than 80 to the side is refused
  // for y between 650 and 894.
  if (Math.abs(x - host.x) < 80 && y > host.y - 150 && atas < host.y + 30) return false;
  return !menabrakKotak(hindar, x - SEPARUH_LEBAR, atas, x + SEPARUH_LEBAR, y);
}

function gambarLencana(ctx: Ctx, { nama, av, sisi, jumlah }: JejakM, { x, y }: TitikGambar) {
  const { zoom } = S;
  const ujung = y - 30 * zoom;
  ctx.fillStyle = PALET.garis;
  ctx.fillRect(x - 1.5, ujung, 3, y - 2 - ujung);
  // The zoom is applied through the context, so the chip is always requested at size 32 and one
  // cached picture serves every zoom.
  masukKe(ctx, x, ujung - 4 * zoom, zoom);
  gambarChipAvatar(ctx, nama, av || avatarNama(nama), 0, 0, 32, RUPA[sisi].cincin);
  ctx.restore();
  // Drawn after the restore, so the label keeps its 13 size at any zoom and only its position
  // follows.
  const teks = teksJejak(nama, sisi, jumlah);
  const lebar = ukurTeksTangga(teks, 13, 'teks') + 14;
  const yPil = ujung + 14 * zoom;
  gambarPelat(ctx, x - lebar / 2, yPil, lebar, 19, 9.5, RUPA[sisi].pil);
  teksHias(ctx, teks, x, yPil + 9.5, 13, PUTIH, LABEL);
}

/** Draws the badges nearest to the host that have room, on the screen. Returns how many. */
export function gambarLencanaJejak(
  ctx: Ctx,
  t: number,
  hindar: readonly KotakLayar[],
  penonton: readonly PenontonTampil[],
  host: TitikGambar,
): number {
  const { maksLencana } = presetKualitasM();
  // Both cursors start more than 2 steps away: at position 50 they are 47 and 53.
  let bawah = Math.ceil(S.pos - JARAK_MIN) - 1;
  let atas = Math.floor(S.pos + JARAK_MIN) + 1;
  let digambar = 0;
  while (digambar < maksLencana) {
    // Takes the nearer of the two cursors, the lower on a tie, and moves it outwards.
    const n = S.pos - bawah <= atas - S.pos ? bawah-- : atas++;
    // Steps come in order of distance, so the first one too far ends the search, even with fewer
    // badges than allowed.
    if (Math.abs(n - S.pos) >= JARAK_MAKS + 1) break;
    const jejak = jejakDi(n);
    if (!jejak || !titikBatuLayar(n, t, titik)) continue;
    if (tertutupPenonton(titik, penonton) || !adaRuang(titik, hindar, host)) continue;
    gambarLencana(ctx, jejak, titik);
    digambar++;
  }
  return digambar;
}
