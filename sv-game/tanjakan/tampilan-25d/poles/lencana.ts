// A badge over each pushing vehicle: its senders, and the metres that it has left.
import { dekati } from '../../../runtime/kanvas/easing';
import { ingat } from '../../../runtime/kanvas/hafalan';
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { bulatkan, jepit } from '../../../shared/bersih/saring';
import { WARNA_TIM } from '../../../shared/tanjakan/tabel-25d';
import { ambilKotakAman, hitungRedupTumpang, type Kotak } from '../../../shared/tanjakan/zona';
import { buatDaftarKotak, type DaftarKotak } from '../../daftar-kotak';
import {
  ADEGAN_25,
  animasikanDaftarPendorong,
  BARIS_PER_KUALITAS,
  type BarisTampil,
  buatPetaDaftar,
  EASING,
  formatAngka,
  gambarAvatarCache,
  gambarKotakBulat,
  gambarTeksCache,
  infoGambar,
  letakElemen,
  MUDA_TIM,
  PERAN_25,
  RENDER_25,
  susunDaftarPendorong,
  teksBarisPendorong,
  ukurTeks,
} from '../../kanvas';
import type { AktorGambar } from '../klasik/pendorong/aktor';
import { ANGKA_KIRI, type KonteksPoles, PUTIH, TEKS_KIRI } from './konteks';
import type { Ruang } from './ruang';

/** A badge where it is drawn, and the frame in which it last was. */
interface Lencana extends Kotak {
  baris: BarisTampil;
  bingkai: number;
}

/** The senders' photos overlap; longer texts are drawn smaller. */
const JARI_FOTO = 14;
const JARAK_FOTO = 19;
const LEBAR_TEKS = 212;
/** The highest place in which there is room for a badge. */
const TEPI_ATAS = 4;
/** Rows up and down, in the order in which they are tried. */
const GESER = [0, -1, 1, -2, 2, -3, 3, -4, 4];
/**
 * A shared empty list, so that a frame without badges allocates nothing.
 */
const KOSONG: readonly BarisTampil[] = [];
/** The face of what nobody by name has sent. */
const TANPA_ORANG: BarisTampil['orang'] = [{ nama: '', av: '', n: 1 }];

/** The widest that these metres can look, so that the badge holds still while they count down. */
const teksCadangan = ingat((teks: string) => teks.replace(/\d/g, '8'));

/** While a moment has the stage, what covers the middle of the screen steps back. */
function redupMomen({ x, y, w, h }: Kotak, pecahan: Kotak) {
  // The box turns from pixels into shares of the screen before it is compared with the safe box.
  // The result goes into the caller's object, so no frame allocates one. A scene whose zone has
  // `redup` set to false keeps its badges at full strength.
  const { W, H } = RENDER_25;
  pecahan.x = x / W;
  pecahan.y = y / H;
  pecahan.w = w / W;
  pecahan.h = h / H;
  return ADEGAN_25.ovl?.zona?.redup === false ? 1 : hitungRedupTumpang(pecahan, ambilKotakAman(RENDER_25.arah));
}

/**
 * `perbarui` decides which rows exist, and `gambar` then places and paints them in list order, so
 * earlier rows get first pick of the room. `tampil` remembers by row id where each badge was
 * drawn, which lets it glide. The small objects here are scratch space, overwritten for each
 * badge.
 */
export function buatLencanaSisa({ G, S, host, panggung, avatar, aktif }: KonteksPoles, ruang: Ruang) {
  const lacak = buatPetaDaftar();
  const tampil = new Map<number, Lencana>();
  const terpakai = buatDaftarKotak();
  const titik = { x: 0, y: 0 };
  const puncak = [0, 0];
  const pecahan = { x: 0, y: 0, w: 0, h: 0 };
  const diTepi = { maju: 0, mundur: 0 };
  let daftar = KOSONG;
  let bingkai = 0;

  // Tries the vehicle's own label point first, then the middle of its image, and last a spot
  // beside the host's label. Each answer is the shared `titik`, so it must be read before the next
  // call.
  function jangkarLencana({ a, tim }: BarisTampil) {
    const { tf25, fase, kind }: AktorGambar = a;
    if (tf25 && fase === 'dorong') {
      if (tf25.titik('label', titik)) return titik;
      const info = PERAN_25[kind]?.poles && infoGambar(tf25.id ?? '');
      puncak[0] = info ? info.w / 2 : 0;
      if (info && tf25.titik(puncak, titik)) return titik;
    }
    const { zoom } = RENDER_25.proj;
    host.jangkar('label', titik);
    // 110 px at zoom 1, to the left for `maju` and to the right for the other team.
    titik.x += (tim === 'maju' ? -110 : 110) * zoom;
    titik.y -= 4 * zoom;
    return titik;
  }

  function tempatkan(baris: BarisTampil, w: number, h: number, lapis: DaftarKotak, dt: number) {
    const { W, H } = RENDER_25;
    const letak = letakElemen('sisa');
    const jangkar = jangkarLencana(baris);
    const terlihat = jangkar.x >= 10 && jangkar.x <= W - 10 && jangkar.y >= 0 && jangkar.y <= H;
    // A badge whose vehicle is out of view waits at its team's edge: left for `maju`, right
    // otherwise.
    const kiri = terlihat ? jangkar.x - w / 2 : baris.tim === 'maju' ? 8 : W - 8 - w;
    // The counter stacks the waiting badges of one team downwards. With h = 50 they start at 0.45
    // H, then 56 px and 112 px below that.
    const atas = terlihat ? jangkar.y - 6 * letak.uk - h : 0.45 * H + (h + 6) * diTepi[baris.tim]++;
    const x = jepit(kiri + letak.x * W, 8, W - 8 - w);
    // A flyer bobs about the height at which its badge would leave the screen, and the next row is far below.
    const y0 = Math.max(atas + letak.y * H, TEPI_ATAS);
    for (const geser of GESER) {
      // With h = 50 the tries lie 0, -55, 55, -110 px and so on from the wanted height; the first
      // free one wins.
      const y = y0 + geser * (h + 5);
      if (!ruang.tempatBebas(x + w / 2, y + h, w, h, 0) || lapis.menimpa(x, y, w, h)) continue;
      // The box is tested 3 px taller at both ends, which keeps a gap between badges.
      if (terpakai.menimpa(x, y - 3, w, h + 6)) continue;
      // Reserves the place the badge is heading for, not the eased one where it is painted.
      terpakai.tambah(x, y, w, h);
      // A new badge starts at its target and so appears in place; a known one eases there from
      // where it was.
      const lencana = tampil.get(baris.id) ?? { x, y, w, h, baris, bingkai };
      lencana.x = dekati(lencana.x, x, 12, dt);
      lencana.y = dekati(lencana.y, y, 12, dt);
      lencana.w = w;
      lencana.h = h;
      lencana.baris = baris;
      lencana.bingkai = bingkai;
      tampil.set(baris.id, lencana);
      return lencana;
    }
    // Without room the badge is skipped for this frame. Its old entry keeps an outdated frame
    // number and is dropped at the end of `gambar`, so it later returns without gliding.
    return null;
  }

  function gambarSatu(ctx: Ctx, baris: BarisTampil, lapis: DaftarKotak, momen: boolean, dt: number) {
    const { uk: z, lw, lh } = letakElemen('sisa');
    const { tim, orang, lain } = baris;
    const teks = teksBarisPendorong({ orang, lain, sisa: baris.sisa * G.skala() }, formatAngka);
    const lebarNama = ukurTeks(ctx, teks.nama, 17 * z, 'teks');
    // The wider of the two texts counts, up to the cap. The same width is passed on when the texts
    // are drawn.
    const lebar = Math.min(
      LEBAR_TEKS * z * lw,
      Math.max(lebarNama, ukurTeks(ctx, teksCadangan(teks.sisa), 19 * z, 'teks')),
    );
    const muka = orang.length > 0 ? orang : TANPA_ORANG;
    // One face puts the text at 16 + 28 = 44 units, three faces at 44 + 2 * 19 = 82, before the
    // scale `z`.
    const xTeks = (16 + 2 * JARI_FOTO + JARAK_FOTO * (muka.length - 1)) * z;
    const w = xTeks + lebar + 10 * z;
    const h = 50 * z * lh;
    const lencana = tempatkan(baris, w, h, lapis, dt);
    if (!lencana) return;
    const masuk = EASING.outCubic(baris.masuk);
    const s = 0.5 + 0.5 * masuk;
    ctx.save();
    // Full opacity is reached once `masuk` passes 0.625, before the badge has grown to full size.
    ctx.globalAlpha *= baris.alfa * Math.min(1, 1.6 * masuk) * (momen ? redupMomen(lencana, pecahan) : 1);
    // The shift keeps the badge centred while it grows: at s = 0.5 it moves by a quarter of its
    // width and height.
    ctx.transform(s, 0, 0, s, lencana.x + ((1 - s) * w) / 2, lencana.y + ((1 - s) * h) / 2);
    gambarKotakBulat(ctx, 0, 0, w, h, 14 * z, 'rgba(26,18,40,0.84)', 2.5, WARNA_TIM[tim]);
    // Drawn from last to first, so that the first sender's photo lies on top.
    for (let i = muka.length - 1; i >= 0; i--) {
      const { nama, av } = muka[i];
      const x = (8 + JARI_FOTO + JARAK_FOTO * i) * z;
      gambarAvatarCache(ctx, nama, av || avatar.ambil(nama), x, h / 2, JARI_FOTO * z, 2, WARNA_TIM[tim]);
    }
    gambarTeksCache(ctx, teks.nama, xTeks, 0.3 * h, 17 * z, PUTIH, TEKS_KIRI, lebar);
    gambarTeksCache(ctx, teks.sisa, xTeks, 0.7 * h, 19 * z, MUDA_TIM[tim], ANGKA_KIRI, lebar);
    ctx.restore();
  }

  return {
    tampil: () => daftar.length > 0,
    perbarui(semua: readonly AktorGambar[], dt: number) {
      const boleh = aktif() && letakElemen('sisa').on && S.fase !== 'hasil' && !panggung.st.podium;
      // Forgetting the tracked rows makes the badges vanish at once, and rows that come back later
      // start anew.
      if (!boleh && lacak.size) lacak.clear();
      // Rows that are still tracked keep the animation running after the last vehicle has gone.
      if (boleh && (semua.length || lacak.size)) {
        const baris = susunDaftarPendorong(semua, G.skala(), BARIS_PER_KUALITAS[RENDER_25.kualitas]);
        daftar = animasikanDaftarPendorong(lacak, baris, dt);
      } else daftar = KOSONG;
      if (!daftar.length && tampil.size) tampil.clear();
    },
    /** `lapis` holds the boxes of the layer's other elements. */
    gambar(ctx: Ctx, lapis: DaftarKotak, momen: boolean, dt: number) {
      bingkai++;
      // Both the edge counters and the reserved boxes belong to one frame; left over, they would
      // push badges away from places that are free.
      diTepi.maju = diTepi.mundur = 0;
      terpakai.kosongkan();
      for (const baris of daftar) gambarSatu(ctx, baris, lapis, momen, dt);
      // Drops what was not drawn in this frame. Deleting from a Map while walking through it is
      // allowed.
      for (const lencana of tampil.values()) if (lencana.bingkai !== bingkai) tampil.delete(lencana.baris.id);
    },
    keadaan: () =>
      [...tampil.values()].map(({ baris: { id, tim, orang, lain, sisa }, x, y, w, h }) => ({
        id,
        tim,
        nama: orang.map(({ nama }) => nama),
        lain,
        sisa: bulatkan(sisa * G.skala(), 1),
        x: Math.round(x),
        y: Math.round(y),
        w: Math.round(w),
        h: Math.round(h),
      })),
  };
}
