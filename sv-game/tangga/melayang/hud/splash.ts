import { campur, halusSatu } from '../../../runtime/kanvas/easing';
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import { DAFTAR_SISI, type Sisi } from '../../../shared/tangga/sisi';
import { PALET } from '../../gaya';
import { masukKe } from '../../hud/pelat';
import { arahSisi } from '../../hud/teks';
import { keadaanTangga as S } from '../../keadaan';
import type { Ctx } from '../../seni/kanvas';
import { gambarSplash, type UbahanSplash } from '../../splash/gambar';
import { letakPapan, tumbuhPapan } from '../../splash/gambar/papan';
import type { KartuSplash } from '../../tipe-visual';
import { avatarNama, gambarChipAvatar } from '../avatar';
import { aksiKuasai, kuasaiKini } from './kuasai';

const CINCIN = { naik: PALET.emasTerang, turun: '#FFD6F0' };

const teksMelawan = hafalkan((judul: string, lawan: string) => `${judul} · melawan ${lawan}`);

/** While only the other side dominates, a card names what it is up against. */
function denganJudulMelawan(judul: string, sisi: Sisi): string {
  const lawan = !kuasaiKini().aktif[sisi] && aksiKuasai(sisi === 'naik' ? 'turun' : 'naik');
  return lawan ? teksMelawan(judul, lawan.pendek) : judul;
}

function kartuDepan(sisi: Sisi): KartuSplash | null {
  for (const kartu of S.splash) if (kartu.hidup && kartu.sisi === sisi && kartu.urut === 0) return kartu;
  return null;
}

/** The sender of each side's main card, on the plate's outer end. He flies into the chip with it. */
function gambarAvatarSplash(ctx: Ctx) {
  for (const sisi of DAFTAR_SISI) {
    const kartu = kartuDepan(sisi);
    if (!kartu || tumbuhPapan(kartu) < 0.05) continue;
    const { x, y, lebar, skala, alfa } = letakPapan(kartu);
    const penuh = kartu.tier >= 4 ? 70 : 58;
    const ukuran = campur(penuh, 52, halusSatu(kartu.duel));
    masukKe(ctx, x, y, skala, alfa);
    ctx.translate(-arahSisi(sisi) * (lebar / 2 - 0.35 * ukuran), 0);
    ctx.scale(ukuran / penuh, ukuran / penuh);
    gambarChipAvatar(ctx, kartu.nama, avatarNama(kartu.nama), 0, 0, penuh, CINCIN[sisi]);
    ctx.restore();
  }
}

const ubahan: UbahanSplash = { perSisi: 0, judul: denganJudulMelawan, ruangAvatar: 66 };

/** The splash cards as this version shows them: at most `splashSisi` a side, with their senders' avatars. */
export function gambarSplashM(ctx: Ctx, waktu: number, splashSisi: number) {
  ubahan.perSisi = splashSisi;
  gambarSplash(ctx, waktu, ubahan);
  gambarAvatarSplash(ctx);
}
