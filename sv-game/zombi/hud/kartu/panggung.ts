import type { TimZombi } from '../../../shared/zombi/aksi';
import { lamaAksiZombi } from '../../aksi/info';
import type { PerTim } from '../../inti/tipe';
import { penulisKelas } from '../elemen';
import type { UkuranHud } from '../ukuran';
import type { Lingkungan } from './bagian';
import { buatKepulan } from './hiasan';
import type { Kolom } from './kolom';
import { type EntriKartu, type IsiKartu, lamaTahan, pengirimSama, TERBACA, TINGKAT_MEGA } from './permintaan';
import { buatRupaPanggung, type KartuPanggungZombi, type RupaPanggung } from './rupa-panggung';

type Kartu = KartuPanggungZombi;

const LAMA_MASUK = 0.55;
const LAMA_KELUAR = 0.42;
/** Seconds of the tail card after a pause. */
const EKOR_JEDA = 3;

const aktif = ({ keadaan }: Kartu) => keadaan !== 'keluar';
const hampirKeluar = ({ jeda, dur, t }: Kartu) => jeda === 0 && dur - t < LAMA_MASUK;
const besarBerdiri = ({ rupa, keadaan }: Kartu) => rupa.besar && (keadaan === 'masuk' || keadaan === 'tahan');

/** The two lanes of ribbons: a big one for each team, and four side ribbons for both. */
export function buatPanggung(el: HTMLElement, lingkungan: Lingkungan, ukuran: UkuranHud, kolom: PerTim<Kolom>) {
  const rupaSamping = Array.from({ length: 4 }, () => buatRupaPanggung(el, lingkungan, ukuran));
  const rupaBesar = {
    lapar: buatRupaPanggung(el, lingkungan, ukuran, 'lapar'),
    kebun: buatRupaPanggung(el, lingkungan, ukuran, 'kebun'),
  };
  const kepulan = { lapar: buatKepulan(el, 'lapar', lingkungan), kebun: buatKepulan(el, 'kebun', lingkungan) };
  const tandaiRamai = penulisKelas(el, 'zb-ramai');
  /** Oldest first. */
  const tampak: Kartu[] = [];

  const bebas = (rupa: RupaPanggung) => !tampak.some((kartu) => kartu.rupa === rupa);

  /** In landscape each team has lanes of its own. */
  function penghuni(tim: TimZombi, lajur: number): Kartu | undefined {
    for (const kartu of tampak) {
      if (aktif(kartu) && kartu.lajur === lajur && (!ukuran.lanskap || kartu.tim === tim)) return kartu;
    }
    return undefined;
  }

  /** What is left of the action goes on as a tail card in the column. */
  function keluarkan(kartu: Kartu, sisa = kartu.total - kartu.t) {
    kartu.keadaan = 'keluar';
    kartu.tK = kartu.t;
    if (sisa >= 0.8) kolom[kartu.tim].tampilGift(kartu, 'ekor', { sisa, lalu: kartu.t });
  }

  /** With `gusur`, a side ribbon is sent off to make room. */
  function pilihLajur(tim: TimZombi, gusur: boolean): 0 | 1 | null {
    const bawah = penghuni(tim, 0);
    if (!bawah) return 0;
    // A pause pill takes the upper lane.
    const atas = penghuni(tim, 1) ?? (bawah.keadaan === 'jeda' ? bawah : undefined);
    if (gusur && !bawah.rupa.besar && (bawah.t >= 0.9 || atas)) {
      keluarkan(bawah);
      return 0;
    }
    if (!atas) return 1;
    if (!gusur || atas.rupa.besar) return null;
    keluarkan(atas);
    return 1;
  }

  function tampilkan(entri: EntriKartu, rupa: RupaPanggung | undefined): boolean {
    const lajur = rupa && bebas(rupa) ? pilihLajur(entri.tim, rupa.besar) : null;
    if (!rupa || lajur === null) return false;
    const jeda = rupa.besar && entri.tingkat >= TINGKAT_MEGA ? entri.jeda : 0;
    const total = jeda > 0 ? jeda + EKOR_JEDA : lamaAksiZombi(entri.tingkat);
    const waktu = { t: 0, tK: 0, dur: lamaTahan(entri.tingkat), jeda, total };
    const tanda = { duel: false, akhir: false, pilTutup: false };
    const kartu: Kartu = { ...entri, ...waktu, rupa, lajur, keadaan: 'masuk', ...tanda };
    tampak.push(kartu);
    rupa.tampil(kartu);
    return true;
  }

  function tambahkan(kartu: Kartu, { n, av }: IsiKartu) {
    kartu.n += n;
    kartu.av ||= av;
    if (kartu.keadaan !== 'tahan' || kartu.jeda > 0) return;
    const tahan = lamaTahan(kartu.tingkat);
    kartu.dur = Math.min(2 * tahan, Math.max(kartu.dur, kartu.t + tahan - LAMA_MASUK));
  }

  function mulaiJeda(kartu: Kartu) {
    kartu.keadaan = 'jeda';
    kartu.rupa.mulaiJeda(kartu);
    const atas = kartu.lajur === 0 && penghuni(kartu.tim, 1);
    if (atas && !atas.rupa.besar) keluarkan(atas);
  }

  function jalaniJeda(kartu: Kartu) {
    kartu.akhir = kartu.tingkat === 10 && kartu.t >= kartu.jeda - 1;
    kartu.pilTutup = kartu.lajur === 0 && penghuni(kartu.tim, 1) !== undefined;
    if (kartu.t < kartu.jeda) return;
    kepulan[kartu.tim].main();
    keluarkan(kartu, EKOR_JEDA);
  }

  function majukan(kartu: Kartu) {
    if (kartu.keadaan === 'masuk' && kartu.t >= LAMA_MASUK) kartu.keadaan = 'tahan';
    else if (kartu.keadaan === 'jeda') jalaniJeda(kartu);
    else if (kartu.keadaan === 'tahan' && kartu.t >= kartu.dur) {
      if (kartu.jeda > kartu.dur + 0.3) mulaiJeda(kartu);
      else keluarkan(kartu);
    }
  }

  function update(dt: number, usai: boolean) {
    for (let i = tampak.length - 1; i >= 0; i--) {
      const kartu = tampak[i];
      kartu.t += dt;
      if (aktif(kartu)) majukan(kartu);
      else if (kartu.t - kartu.tK >= LAMA_KELUAR) tampak.splice(i, 1)[0].rupa.sembunyikan();
    }
    let berdiri = 0;
    for (const kartu of tampak) if (besarBerdiri(kartu)) berdiri++;
    for (const kartu of tampak) {
      // A ribbon that is on its way out, or soon will be, keeps its shape.
      if (kartu.rupa.besar && aktif(kartu)) {
        kartu.duel = !ukuran.lanskap && (berdiri === 2 || (kartu.duel && hampirKeluar(kartu)));
        if (!penghuni(kartu.tim, 0)) kartu.lajur = 0;
      }
      kartu.rupa.segarkan(kartu, usai);
    }
    tandaiRamai(!ukuran.lanskap && berdiri < 2 && penghuni('lapar', 1) !== undefined);
    kepulan.lapar.update();
    kepulan.kebun.update();
  }

  return {
    update,
    /** Both are false when no ribbon or no lane can be had. */
    tampilBesar: (entri: EntriKartu) => tampilkan(entri, rupaBesar[entri.tim]),
    tampilSamping: (entri: EntriKartu) => tampilkan(entri, rupaSamping.find(bebas)),
    /** Without a pause's card, as in the queue. */
    belumDibaca: (): IsiKartu[] => tampak.filter((kartu) => aktif(kartu) && kartu.jeda === 0 && kartu.t < TERBACA),
    adaPita: () => tampak.some(aktif),
    adaPitaJeda: () => tampak.some((kartu) => aktif(kartu) && kartu.jeda > 0),
    adaBesar: () => tampak.some(besarBerdiri),
    gabung(isi: IsiKartu): boolean {
      const kartu = tampak.find((lama) => aktif(lama) && pengirimSama(lama, isi));
      if (kartu) tambahkan(kartu, isi);
      return kartu !== undefined;
    },
    /** Sends the card of a kind's pause off. Gives what it told when there was no time yet to read it. */
    lepasJeda(kind: string): IsiKartu | undefined {
      const kartu = tampak.find((lama) => aktif(lama) && lama.jeda > 0 && lama.kind === kind);
      if (!kartu) return undefined;
      const terbaca = kartu.keadaan === 'jeda';
      keluarkan(kartu, terbaca ? EKOR_JEDA : 0);
      return terbaca ? undefined : kartu;
    },
    /** The card that takes in other gifts: the team's newest of that tier, else its newest. */
    penampung({ tim, tingkat }: IsiKartu): IsiKartu | undefined {
      const setim = tampak.filter((kartu) => aktif(kartu) && kartu.tim === tim);
      return setim.findLast((kartu) => kartu.tingkat === tingkat) ?? setim.at(-1);
    },
    akhiriJeda() {
      for (const kartu of tampak) {
        if (kartu.keadaan === 'jeda') kartu.jeda = kartu.t;
        else if (aktif(kartu) && kartu.jeda > 0) Object.assign(kartu, { jeda: 0, total: kartu.dur + EKOR_JEDA });
      }
    },
  };
}
