import { dekati } from '../../../../runtime/kanvas/easing';
import { jepit } from '../../../../shared/bersih/saring';
import { DAFTAR_TIM, perTim, type Tim } from '../../../../shared/tim';
import { nolPerTim } from '../../../mesin/inti/keadaan';
import { type Ctx, PUTARAN, taruhLomba } from '../../../mesin/kanvas';
import { gambarTanjakPacu3 } from '../../tokoh';
import { hewanTingkatDuaKubuPacu3, TINGKAT_EMAS } from '../hewan';
import type { KonteksDuaKubuPacu3 as Konteks } from '../konteks';
import { titikPerahu } from '../lajur';
import { buatCatatanTahan, buatIngatanPemberi } from './catatan';
import { buatGambarAksi } from './gambar';
import { angkatDorong, HITUNG_BUAYA, putarDorong, SAAT_BERSIN, saatSundul, sentakDorong } from './gerak';
import { xDepanHaluanDuaKubuPacu3 } from './goresan';
import { gambarSeru } from './seru';
import type { Dorongan } from './tipe';

/** How far a held boat falls back. */
const GESER_TERTAHAN = -110;
const LAMA_TANJAK = 1.4;
/** The near boat's headdress flies no higher. */
const Y_TANJAK_DEKAT = 580;

export type AnimasiAksiDuaKubuPacu3 = ReturnType<typeof buatAnimasiAksiDuaKubuPacu3>;

/** The animals that act the gifts out, and what they do to the boats and the dancers. */
export function buatAnimasiAksiDuaKubuPacu3(D: Konteks) {
  const { I, S, A, V } = D;
  const catatan = buatCatatanTahan(D);
  const cariPemberi = buatIngatanPemberi(D);
  const isiDorongan = perTim(
    (): Dorongan => ({ u: 0, hadir: 0, dur: 0, tk: 1, kunci: 'serindit', nama: '', foto: '', n: 1 }),
  );
  const aksiLalu = perTim<(typeof A.aksi)[Tim]>(() => null);
  const datang = nolPerTim();
  const chip = { sisa: 0, meter: 0, tambah: catatan.sisi.maju.tambah };
  const letakTanjak = { x: 0, y: 0, putar: 0 };
  let rataLalu = 0;

  /** The record is reused. */
  function dorongan(tim: Tim): Readonly<Dorongan> | null {
    const aksi = A.aksi[tim];
    const lalu = aksiLalu[tim];
    aksiLalu[tim] = aksi;
    if (!aksi) return null;
    const isi = isiDorongan[tim];
    if (aksi !== lalu) {
      const { nama, tingkat, dur } = aksi;
      // In a stream of gifts it would otherwise always be about to come, and never be seen.
      if (lalu?.tingkat !== tingkat) datang[tim] = aksi.t0;
      const pemberi = cariPemberi(tim, nama, tingkat);
      const foto = pemberi?.foto || S.pendukung[tim][nama]?.foto || '';
      Object.assign(isi, {
        dur,
        tk: tingkat,
        kunci: hewanTingkatDuaKubuPacu3(tingkat).kunci,
        nama,
        foto,
        n: pemberi?.n ?? 1,
      });
    }
    isi.u = A.umur(aksi);
    isi.hadir = S.now - datang[tim];
    return isi;
  }

  const tampilTahan = (tim: Tim) => catatan.sisi[tim].tampil;
  /** Seconds for which that animal has held the boat; below 0 when it does not. */
  function umurTahan(tim: Tim, kunci: Dorongan['kunci']): number {
    const tampil = tampilTahan(tim);
    return tampil && hewanTingkatDuaKubuPacu3(tampil.tingkat).kunci === kunci ? A.umur(tampil) : -1;
  }
  /** The push that moves the boat. */
  const doronganBebas = (tim: Tim) => (I.ditahan(tim) ? null : dorongan(tim));

  function gerakkan(tim: Tim, dt: number) {
    const dorong = doronganBebas(tim);
    const oleng = umurTahan(tim, 'bono') >= 0 ? 0.035 * Math.sin(PUTARAN * 0.9 * S.now) : 0;
    V.geser[tim] = dekati(V.geser[tim], I.ditahan(tim) ? GESER_TERTAHAN : 0, 7.5, dt);
    V.sentak[tim] = dorong ? sentakDorong(dorong) : 0;
    V.putar[tim] = dekati(V.putar[tim], (dorong ? putarDorong(dorong) : 0) + oleng, 10, dt);
    V.angkat[tim] = dekati(V.angkat[tim], dorong ? angkatDorong(dorong) : 0, 6, dt);
    V.xTampil[tim] = V.x[tim] + V.geser[tim] + V.sentak[tim];
  }

  /** Counted in steps, so that a moment that lies on the border of two belongs to one of them only. */
  const lewat = (umur: number, saat: number, dt: number) => Math.round(umur / dt) === Math.round(saat / dt);

  function bunyikan(tim: Tim, dt: number) {
    const dorong = dorongan(tim);
    for (let ke = 1; ke < 3 && dorong?.kunci === 'patin'; ke++) {
      if (lewat(dorong.u, saatSundul(dorong.dur, ke), dt)) D.bunyi('lpBlup', { kuat: 0.7 });
    }
    if (dorong?.kunci === 'gajah' && lewat(dorong.u, SAAT_BERSIN, dt)) D.bunyi('lpSplash4', { kuat: 0.8 });
    const { mulai, sela, banyak } = HITUNG_BUAYA;
    for (let ke = 0; ke < banyak; ke++) {
      if (lewat(umurTahan(tim, 'buaya'), mulai + sela * ke, dt)) D.bunyi('lpTok', { kuat: 0.9, nada: 1 + 0.12 * ke });
    }
  }

  function perbarui(dt: number) {
    catatan.langkah(dt);
    for (const tim of DAFTAR_TIM) {
      if (S.fase === 'siap') V.taliM[tim] = 0;
      else if (!I.ditahan(tim)) V.taliM[tim] += Math.max(0, S.rata - rataLalu);
      gerakkan(tim, dt);
      bunyikan(tim, dt);
    }
    rataLalu = S.rata;
  }

  /** Where the dancer's headdress is while a sneeze or a roar carries it. The record is reused. */
  function tanjak(tim: Tim): Readonly<typeof letakTanjak> | null {
    const dorong = doronganBebas(tim);
    const q = dorong?.kunci === 'gajah' ? (dorong.u - SAAT_BERSIN) / LAMA_TANJAK : 0;
    const aum = umurTahan(tim, 'harimau');
    const dekat = tim === 'maju';
    const { x, y } = titikPerahu(D, tim, 'dekLuan');
    if (q > 0 && q < 1) {
      letakTanjak.x = x + (dekat ? -90 * Math.sin((Math.PI * q) / 2) : 50 * Math.sin(Math.PI * q));
      letakTanjak.y = y - 92 - (dekat ? jepit(y - 92 - Y_TANJAK_DEKAT, 0, 110) : 110) * Math.sin(Math.PI * q);
      letakTanjak.putar = 10 * q;
    } else if (aum > 0.3) {
      letakTanjak.x = x - 30 - 20 * Math.min(1, aum) + 8 * Math.sin(7 * aum);
      letakTanjak.y = Math.max(dekat ? Y_TANJAK_DEKAT : 0, y - 120 + 10 * Math.sin(5 * aum));
      letakTanjak.putar = 0.8 * Math.sin(6 * aum);
    } else return null;
    return letakTanjak;
  }

  I.on('reset', () => Object.assign(V, { taliM: nolPerTim() }));

  return {
    ...buatGambarAksi(D, catatan, dorongan),
    perbarui,
    gambarSeru,
    dorongan,
    tampilTahan,
    keluar: () => catatan.keluar,
    gambarTanjakTerbang(ctx: Ctx, tim: Tim) {
      const letak = tanjak(tim);
      if (!letak) return;
      taruhLomba(ctx, letak.x, letak.y, 1.6, letak.putar);
      gambarTanjakPacu3(ctx, 0, 0, S.now);
      ctx.restore();
    },
    /** The seconds left of a hold, and the metres that it costs in all. The record is reused. */
    chip(tim: Tim): Readonly<typeof chip> | null {
      if (!I.ditahan(tim)) return null;
      chip.sisa = I.sisaTahan(tim);
      chip.meter = (catatan.sisi[tim].lama + chip.sisa) * S.laju;
      chip.tambah = catatan.sisi[tim].tambah;
      return chip;
    },
    /** Under the animal that holds. */
    xChip(tim: Tim): number {
      const w = umurTahan(tim, 'buaya') >= 0 ? 288 : (tampilTahan(tim)?.tingkat ?? 0) >= TINGKAT_EMAS ? 220 : 240;
      return jepit(xDepanHaluanDuaKubuPacu3(titikPerahu(D, tim, 'hidung').x, w), 112, 608);
    },
    poseKancil(tim: Tim) {
      const buaya = umurTahan(tim, 'buaya');
      if (buaya >= 0.4 && buaya <= HITUNG_BUAYA.akhir) return 'stop';
      if (tanjak(tim)) return 'runduk';
      return umurTahan(tim, 'berang') > 1.2 ? 'tada' : null;
    },
    /** The crew cheers on the wave. */
    sorak: (tim: Tim) => doronganBebas(tim)?.kunci === 'bono',
  };
}
