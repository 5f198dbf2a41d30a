import { banyakLike, buatPanduan, pasangUnitU } from '../../../runtime/hud/kit';
import { bilaBerubah, penulisKelas, tambah } from '../../../runtime/hud/penulis';
import type { InputGame } from '../../../runtime/input';
import type { PesanTim } from '../../../runtime/sambungan';
import type { BarisPanduan } from '../../../shared/aturan/event';
import { bersihkanOverlayBendungan, OVERLAY_BENDUNGAN_BAWAAN } from '../../../shared/bendungan';
import { keRekam } from '../../../shared/bersih/saring';
import { sembunyikan } from '../../bersama/hud/dasar';
import { buatKabarGabung } from '../../bersama/hud/kabar';
import { buatPanelKredit } from '../../bersama/hud/kredit';
import { buatKolamLabel } from '../../bersama/hud/label';
import type { HudInti } from '../inti/tipe';
import { buatKolomKartu } from './kartu';
import { buatHitung, buatLayarHasil, buatPanelAdu, buatSpanduk } from './momen';
import { buatBilahAtas, buatKendali, buatKotakHp, buatMeterAir, buatPeringatanBocor } from './papan';
import '../../../runtime/hud/komentar-ringkas.css';
import './hud.css';
import './momen.css';

const SAKLAR = ['kartu', 'label', 'tim', 'kendali'] as const;
/** HUD units that the clock and the dam's strength cover. */
const TINGGI_PAPAN = 24.4;
/**
 * The guide panels by the screen's shape: their width, their upper end and the height at which an entry can be read on a
 * phone, in HUD units, and the part of the screen's height down to which they reach. Upright, they end above the wall's
 * crest. `air` is the water meter beside the right one: its width, and its lower end with room for labels that are stacked
 * upwards. `kartu` is how high three action cards reach, where names would stand on them.
 */
const PANDUAN = {
  tegak: { lebar: 19, mulai: TINGGI_PAPAN, tinggi: 6, sampai: 0.46, air: [13, 76], kartu: 71 },
  datar: { lebar: 30, mulai: 3, tinggi: 10, sampai: 1, air: [13, 80], kartu: 30 },
} as const;
/** The lower end of the clash panel with the phone's comments and a join notice under it, upright. */
const TINGGI_ADU = 73;
/** Clash panel, countdown and the round's banner. */
const LEBAR_MOMEN = 48;

function buatBidik(hud: HTMLElement) {
  const el = sembunyikan(tambah(hud, 'wb-bidik', 'BIDIKAN DEREK'));
  const taruh = bilaBerubah<string>((transform) => {
    el.hidden = transform === '';
    el.style.transform = transform;
  });
  return (titik: { x: number; y: number } | null) =>
    taruh(
      titik ? `translate(${(100 * titik.x).toFixed(1)}vw,${(100 * titik.y).toFixed(1)}vh) translate(-50%,-50%)` : '',
    );
}

/** All of the dam that is not drawn on the canvas. */
export function buatHudBendungan(hud: HTMLElement, input: InputGame) {
  hud.classList.add('wb-hud', 'komentar-ringkas');
  pasangUnitU(hud);
  const bentuk = () => PANDUAN[innerWidth > innerHeight ? 'datar' : 'tegak'];
  function ukur() {
    const { lebar, mulai, sampai } = bentuk();
    hud.classList.toggle('datar', innerWidth > innerHeight);
    hud.style.setProperty('--pg-lebar', String(lebar));
    hud.style.setProperty('--pg-mulai', String(mulai));
    hud.style.setProperty('--pg-sampai', `${100 * sampai}%`);
  }
  addEventListener('resize', ukur);
  ukur();

  const atas = buatBilahAtas(hud);
  const tetap = [atas.update, buatKotakHp(hud), buatMeterAir(hud)];
  const kartu = { jaga: buatKolomKartu(hud, 'jaga'), banjir: buatKolomKartu(hud, 'banjir') };
  const bidik = buatBidik(hud);
  tetap.push(buatPeringatanBocor(hud), buatKendali(hud, input));
  const panduan = buatPanduan(hud, {
    judul: { kiri: 'PENJAGA', kanan: 'BANJIR' },
    tinggiBaca: () => bentuk().tinggi,
    // Two lines, which break nowhere else.
    ket: (baris) =>
      banyakLike(baris) ? `${banyakLike(baris)}\u00a0like ${baris.ket.replace(' ', '\u00a0')}` : baris.ket,
    gambar: (kind) => `./bendungan/aksi/${kind.startsWith('like') ? 'like' : encodeURIComponent(kind)}.webp`,
  });
  const kredit = buatPanelKredit(hud, {
    game: 'bendungan',
    judul: 'Waduk Bocor',
    sendiri: 'Model, langit, tekstur, gambar dan suara: buatan sendiri.',
  });
  const kritis = penulisKelas(tambah(hud, 'wb-kritis'), 'nyala');
  const label = buatKolamLabel(tambah(hud, 'wb-label'));
  const panelAdu = buatPanelAdu(hud);
  const hitung = buatHitung(hud);
  const kabarGabung = buatKabarGabung(tambah(hud, 'wb-gabung'), {
    maju: { nama: 'Tim Penjaga', kelas: 'jaga' },
    mundur: { nama: 'Tim Banjir', kelas: 'banjir' },
  });
  const spanduk = buatSpanduk(hud);
  const hasil = buatLayarHasil(hud);
  const main = penulisKelas(hud, 'main');
  const momen = [...hud.querySelectorAll<HTMLElement>('.wb-adu, .wb-hitung, .wb-banner')];
  let overlay = OVERLAY_BENDUNGAN_BAWAAN;
  const unitPanduan = () => (overlay.panduan ? 1 + (bentuk().lebar * overlay.ukPanduan) / 100 : 0);
  /** Names keep clear of what shows for a moment: below it, or to its left in a wide picture. */
  function ukurLabel() {
    const { sampai, air, kartu } = bentuk();
    const u = Math.min(innerWidth, 0.5625 * innerHeight) / 100 || 1;
    const terbawah = Math.max(...momen.map(({ offsetTop, offsetHeight }) => offsetTop + offsetHeight)) / u;
    const tegak = innerHeight > innerWidth;
    const atas = tegak ? Math.max(TINGGI_PAPAN, terbawah, momen[0].hidden ? 0 : TINGGI_ADU) : TINGGI_PAPAN;
    label.ukur(1 + unitPanduan(), atas, 0, sampai, tegak ? [air] : [air, [air[0] + LEBAR_MOMEN, terbawah]], kartu);
  }
  addEventListener('resize', ukurLabel);
  ukurLabel();
  const pengamat = new ResizeObserver(ukurLabel);
  for (const el of momen) pengamat.observe(el);

  const inti: HudInti = {
    ...{ ...panelAdu, hitung, kritis, sorot: panduan.sorot, hasil: hasil.tampilkan },
    update(keadaan) {
      for (const tulis of tetap) tulis(keadaan);
      main(keadaan.fase === 'main');
      if (keadaan.fase === 'hasil') hasil.hitungMundur(keadaan.jedaSisa);
    },
    toast: (isi) => kartu[isi.tim](isi),
    ronde({ ronde }) {
      hasil.tutup();
      spanduk(ronde);
    },
  };

  return {
    ...{ ...inti, bidik, labelAksi: label.tulis, lihatKredit: kredit.lihat },
    get kreditTerbuka() {
      return kredit.terbuka;
    },
    /** The part of the window's width that each guide panel covers of the wall. */
    lebarPanduan() {
      if (bentuk().sampai < 1) return 0;
      const unit = Math.min(1, (0.5625 * innerHeight) / innerWidth || 1) / 100;
      return unit * unitPanduan();
    },
    setTim(pesan: PesanTim) {
      if (!pesan.maju || !pesan.mundur) return;
      atas.setTim(pesan);
      kabarGabung(pesan.baru);
    },
    setOverlay(saklar: unknown, baris?: readonly BarisPanduan[] | null) {
      overlay = bersihkanOverlayBendungan({ ...overlay, ...keRekam(saklar) });
      for (const nama of SAKLAR) hud.classList.toggle(`tanpa-${nama}`, !overlay[nama]);
      panduan.setOverlay(overlay, baris);
      ukurLabel();
    },
  };
}

export type HudBendungan = ReturnType<typeof buatHudBendungan>;
