// A card for every tiered vehicle that is sent, and a shout for the larger ones.
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { KENDARAAN_TINGKAT } from '../../../shared/tanjakan/kendaraan';
import { buatTeriakan, cariKotakWidget, letakElemen, PERAN_25, RENDER_25 } from '../../kanvas';
import type { KabarGift } from '../../tipe';
import { buatAntreSorot, cariSorot, type KartuSorot, langkahSorot, TERBACA, tambahSorot } from './antre-sorot';
import { gambarKartuSorot } from './kartu-sorot';
import type { KonteksPoles } from './konteks';
import { meterKendaraan, type Sinema } from './sinema';

const TINGKAT_TERIAK = 4;
/** In band heights: so close that a full stack stays under the car. */
const JARAK_KARTU = 1.55;
/** How far the stack stands below its element's line, as shares of the height: off the road's lower end, above the comments. */
const TURUN = { tegak: 0.02, maju: 0.165, mundur: -0.015 };
/** Sideways the road takes the lower left, so team Maju's cards begin right of it. */
const KIRI_DATAR = 0.39;

const kendaraanAksi = (kind: string) => KENDARAAN_TINGKAT[PERAN_25[kind]?.km ?? kind];

type Sorotan = Pick<KartuSorot, 'nama' | 'n' | 'besar'>;

export type Sorot = ReturnType<typeof buatSorot>;

export function buatSorot({ G, avatar, bunyi, kini }: KonteksPoles, sinema: Sinema) {
  const antre = buatAntreSorot();
  const teriakan = buatTeriakan('#0a0a0a');
  /** The band of the screen that the cards took in this frame; its height is 0 without cards. */
  const pita = { x: 0, y: 0, w: 0, h: 0 };

  /** What of a burst of equal gifts no cinema shows: all of it under its first sender, or those that found no room. */
  function tanpaSinema(km: string, n: number, names: readonly string[]): Sorotan[] {
    let beradegan = false;
    const lewat: Sorotan[] = [];
    for (const nama of names) {
      if (sinema.ambilTanda(nama, km)) beradegan = true;
      const sisa = sinema.ambilLewat(nama, km);
      if (sisa) lewat.push({ nama, n: sisa, besar: true });
    }
    return beradegan || lewat.length ? lewat : [{ nama: names[0], n, besar: false }];
  }

  /** Gives the gifts that got a card: none when cinemas show them all. `meter` are the core's; `diam`: it has been heard. */
  function sorot(kind: string, n = 1, names: readonly string[] = [], meter = 0, diam = false): readonly Sorotan[] {
    const kendaraan = kendaraanAksi(kind);
    const banyak = n || 1;
    const pengirim = names.length ? names : [''];
    if (!kendaraan) return [{ nama: pengirim[0], n: banyak, besar: false }];
    const { id: km, tingkat, golongan: tim, koin } = kendaraan;
    const daftar = tanpaSinema(km, banyak, pengirim);
    if (!daftar.length) return daftar;
    const semua = meter > 0 ? meter * G.skala() : meterKendaraan(koin, banyak, G.skala());
    for (const satu of daftar)
      tambahSorot(antre, { km, tim, av: avatar.ambil(satu.nama), meter: (semua * satu.n) / banyak, ...satu });
    if (diam) return daftar;
    bunyi('tnSorot', { kuat: 0.6 + 0.04 * tingkat });
    if (tingkat >= TINGKAT_TERIAK) {
      teriakan.mulai(tim, kini());
      bunyi(tim === 'maju' ? 'tnSplashBesar' : 'tnSplashTurun');
    }
    return daftar;
  }

  /** `tepiAtas` is the lowest edge of what lies above the stack; `memilih`: the vote's panel stands where a shout does. */
  function gambarPitaSorot(ctx: Ctx, dt: number, tepiAtas: number, memilih: boolean) {
    const { W, H } = RENDER_25;
    const tegak = H >= W;
    langkahSorot(antre, dt, !tegak);
    teriakan.perbarui(dt);
    // A cinema shouts for itself.
    if (!sinema.berjalan() && !memilih) teriakan.gambar(ctx);
    const { on, uk, lh, y, geserAtas, atur } = letakElemen('pita');
    if (!on || !antre.aktif.length) return;
    const O = Math.max(34, Math.min(tegak ? 56 : 50, 0.1 * W)) * uk * lh;
    const batas = Math.max((tegak ? 0.2 : 0.14) * H, tepiAtas + 8);
    const garis = (0.37 + y + geserAtas) * H;
    const kiri = tegak ? 0 : KIRI_DATAR * W;
    const daftar = tegak ? null : cariKotakWidget('penjahat');
    const kanan = daftar && daftar.x > 0.7 * W ? daftar.x - 8 : W;
    let bawah = garis;
    pita.x = kiri;
    pita.y = Number.POSITIVE_INFINITY;
    pita.w = kanan - kiri;
    for (const kartu of antre.aktif) {
      const dasar = garis + (atur ? 0 : TURUN[tegak ? 'tegak' : kartu.tim] * H);
      const atas = Math.max(batas, dasar - 2.2 * O - kartu.pos * JARAK_KARTU * O);
      gambarKartuSorot(ctx, kartu, kartu.tim === 'maju' ? kiri : kanan, atas, O);
      pita.y = Math.min(pita.y, atas);
      // The widgets above may push a card below the base line.
      bawah = Math.max(bawah, atas + 2 * O);
    }
    pita.h = bawah - pita.y;
  }

  return {
    sorot,
    /** Whether a card tells of this sender's vehicle, or will. */
    berkartu: (kind: string, nama = ''): boolean => cariSorot(antre, kendaraanAksi(kind)?.id, nama) !== undefined,
    gambarPitaSorot,
    /** The gifts whose cinemas and cards wait, or have not been read yet. The cinemas first: there is not room for all. */
    belumDibaca(): KabarGift[] {
      const kartu = [...antre.aktif.filter(({ umur }) => umur < TERBACA), ...antre.tunggu];
      return [...sinema.belumDitabrak(), ...kartu].map(({ km, nama, tim, n, meter, av }) => {
        return { kind: km, n, by: nama, sisi: tim, meter: meter / G.skala(), av };
      });
    },
    antre,
    teriakan,
    pita,
    tampil: () => teriakan.aktif || antre.aktif.length + antre.tunggu.length > 0,
  };
}
