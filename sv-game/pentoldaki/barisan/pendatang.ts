// Those who have just joined: a note at their team's tail, and a figure that runs across from the other team.
import { campur, halusSatu } from '../../runtime/kanvas/easing';
import { singkatkanNama } from '../../shared/bersih/nama';
import { jepit } from '../../shared/bersih/saring';
import type { Tim } from '../../shared/tim';
import { BARISAN_PENTOLDAKI, type KejadianDari } from '../inti';
import { lingkaranPentoldaki, rupaNamaPentoldaki, tulisBertepiPentoldaki } from '../rupa';
import { GAMBAR_TOKOH_PENTOLDAKI, type SifatKucing, type SifatPembeli } from '../tokoh';
import type { AdeganBarisan } from './tipe';
import { siapkanHuruf, TINGGI_HURUF } from './tulisan';

const BATAS_KABAR_GABUNG = 10;
const BATAS_PELARI = 8;
/** A note this young takes in a join for which there is no room. */
const UMUR_SERAP = 0.4;
const UMUR_KABAR = 1.55;
const LAMA_LARI = 1.2;
const UMUR_PELARI = 1.3;
const PANJANG_TEKS = 22;
const BARIS_KABAR = { banyak: 5, tinggi: 0.34 };

/** `lewatEkor` and `asalLari` are metres from the tail and from the cart. */
const GAYA = {
  maju: { lewatEkor: -0.5, warna: '#bff4fa', asalLari: 0.9, pelukis: 'pembeli', ukuran: 0.8 },
  mundur: { lewatEkor: 0.6, warna: '#ffd9a0', asalLari: -2.8, pelukis: 'kucing', ukuran: 0.85 },
} as const;

interface KabarGabung {
  tim: Tim;
  t0: number;
  n: number;
  teks: string;
  /** Notes that come together are written above each other. */
  baris: number;
  /** Of the text, once it has been measured. */
  lebar?: number;
}

interface Pelari {
  ke: Tim;
  t0: number;
  sifat: SifatPembeli & SifatKucing;
}

const teksKabar = (n: number, nama: string): string => singkatkanNama(`+${n} ${nama}`, PANJANG_TEKS);

function sifatPelari(ke: Tim, nama: string): Pelari['sifat'] {
  const { kaos, rambut, kulit, bulu, desainPembeli, desainKucing } = rupaNamaPentoldaki(nama);
  return ke === 'maju' ? { kaos, rambut, kulit, desain: desainPembeli } : { warna: bulu, desain: desainKucing };
}

function gambarKabar({ ctx, kamera, dunia, S, tv, meter }: AdeganBarisan, kabar: KabarGabung, ekor: number) {
  const u = Math.max(0, tv - kabar.t0) / BARISAN_PENTOLDAKI.gabungLama;
  if (u >= 1) return;
  const x = S.pos + ekor + GAYA[kabar.tim].lewatEkor;
  const layarX = kamera.keX(x);
  const tanah = kamera.keY(dunia.tinggiTanah(x));
  ctx.save();
  ctx.globalAlpha = 0.85 * (1 - u) ** 2;
  for (let i = 0; i < 4; i++) {
    const sebar = (i - 1.5) * (0.16 + 0.3 * u) * meter;
    lingkaranPentoldaki(
      ctx,
      layarX + sebar,
      tanah - (0.2 + (i % 2) * 0.16 + 0.3 * u) * meter,
      (0.16 + 0.16 * u) * meter,
      '#fff',
    );
  }

  siapkanHuruf(ctx);
  kabar.lebar ??= ctx.measureText(kabar.teks).width;
  const skala = (0.28 * meter) / TINGGI_HURUF;
  const tepi = (kabar.lebar / 2 + 10) * skala;
  // Upright, the buyers' tail is off the screen and the text would come to lie on the seller: it goes above the pins.
  const tinggi = kamera.tegak && kabar.tim === 'maju' ? 3.9 : 1.3;
  ctx.globalAlpha = 1 - u ** 3;
  ctx.translate(
    jepit(layarX, tepi, kamera.W - tepi),
    tanah - (tinggi + 0.7 * u + BARIS_KABAR.tinggi * kabar.baris) * meter,
  );
  ctx.scale(skala, skala);
  tulisBertepiPentoldaki(ctx, kabar.teks, 0, 0, GAYA[kabar.tim].warna, 8);
  ctx.restore();
}

function gambarPelari(
  { ctx, kamera, dunia, S, tv, meter, tebal }: AdeganBarisan,
  { ke, t0, sifat }: Pelari,
  ekor: number,
) {
  const u = Math.max(0, tv - t0) / LAMA_LARI;
  if (u >= 1) return;
  const { asalLari, pelukis, ukuran } = GAYA[ke];
  const x = S.pos + campur(asalLari, ekor, halusSatu(u));
  const y = dunia.tinggiTanah(x) + 0.5 * Math.abs(Math.sin(3 * Math.PI * u));
  sifat.fase = 18 * tv;
  sifat.tv = tv;
  ctx.save();
  ctx.globalAlpha = Math.min(1, (1 - u) / 0.15);
  ctx.translate(kamera.keX(x), kamera.keY(y));
  // He runs away from the side that his new team faces.
  ctx.scale(-1, 1);
  GAMBAR_TOKOH_PENTOLDAKI[pelukis](ctx, 0, 0, ukuran * meter, tebal, sifat);
  ctx.restore();
}

export function buatPendatang(ekor: (tim: Tim) => number) {
  const kabar: KabarGabung[] = [];
  const pelari: Pelari[] = [];

  function gabung({ tim, nama, pindah }: KejadianDari<'gabung'>, tv: number) {
    if (kabar.length >= BATAS_KABAR_GABUNG) {
      const penyerap = kabar.find((satu) => satu.tim === tim && tv - satu.t0 < UMUR_SERAP);
      if (penyerap) {
        penyerap.teks = teksKabar(++penyerap.n, nama);
        penyerap.lebar = undefined;
        return;
      }
      kabar.shift();
    }
    const lalu = kabar.findLast((satu) => satu.tim === tim && tv - satu.t0 < UMUR_SERAP);
    const baris = lalu ? (lalu.baris + 1) % BARIS_KABAR.banyak : 0;
    kabar.push({ tim, t0: tv, n: 1, baris, teks: teksKabar(1, nama) });
    if (pindah && pelari.length < BATAS_PELARI) pelari.push({ ke: tim, t0: tv, sifat: sifatPelari(tim, nama) });
  }

  function perbarui(tv: number) {
    while (kabar.length && tv - kabar[0].t0 > UMUR_KABAR) kabar.shift();
    while (pelari.length && tv - pelari[0].t0 > UMUR_PELARI) pelari.shift();
  }

  function gambar(adegan: AdeganBarisan) {
    for (const satu of kabar) gambarKabar(adegan, satu, ekor(satu.tim));
    for (const satu of pelari) gambarPelari(adegan, satu, ekor(satu.ke));
  }

  return { gabung, perbarui, gambar };
}
