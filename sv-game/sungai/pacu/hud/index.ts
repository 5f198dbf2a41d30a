/*
 * Assembles the race HUD from its panels and returns the calls that drive it. Race state comes in
 * through `update` and is passed to the team board, the pull bar and the rhythm controls, while
 * single moments such as gifts and level-ups have calls of their own. `ruangAtas` and `ukPanduan`
 * are kept between calls, and `ukur` turns them into the room that name labels must leave.
 * Whatever changes that room has to end in `ukur`.
 */
import { buatElemen } from '../../../runtime/elemen';
import { buatPanduan, pasangUnitU } from '../../../runtime/hud/kit';
import { tambah } from '../../../runtime/hud/penulis';
import { tombolUntukGame } from '../../../runtime/input';
import type { PesanTim } from '../../../runtime/sambungan';
import type { BarisPanduan } from '../../../shared/aturan/event';
import { luruskanEkor } from '../../../shared/bersih/nama';
import { adalahRekam, potongAwal, type Rekam, saringReal } from '../../../shared/bersih/saring';
import { amankanHtml, fmtAngka, fmtMenitDetik, gelarLevel } from '../../../shared/hud';
import { PUNCAK_PANGGIL_PACU } from '../../../shared/pacu';
import { buatKabarGabung, tumpuk } from '../../bersama/hud/kabar';
import { buatPanelKredit } from '../../bersama/hud/kredit';
import { buatKolamLabel } from '../../bersama/hud/label';
import { gayaSpanduk } from '../inti/keadaan';
import type { HudLomba, InfoTimPacu } from '../inti/tipe';
import { SISI_HUD } from '../tetapan';
import { htmlLevel, tanpaAt } from './dasar';
import { buatHudIrama, type KaitKendali } from './irama';
import { buatLayarSinema } from './layar-sinema';
import { buatHitung, buatKotakHasil, buatPanelAdu, buatSelamatkan, buatSpanduk } from './momen';
import { buatPapanTim } from './papan-tim';
import { buatBilahTarik } from './tarik';
import '../../../runtime/hud/komentar-ringkas.css';
import './hud.css';
import './papan-tim.css';
import './sinema.css';

const SAKLAR = ['papan', 'kartu', 'label', 'kendali'];
/** The guide panels by the screen's shape: their width, and the height at which an entry can be read, in HUD units. */
const PANDUAN = { tegak: { lebar: 10.5, tinggi: 9 }, datar: { lebar: 18, tinggi: 16 } };
/**
 * Read anew at each use, so turning the phone takes effect; a square window counts as upright.
 */
const bentukPanduan = () => PANDUAN[innerWidth > innerHeight ? 'datar' : 'tegak'];

const isiPanel = ({ top, meter }: InfoTimPacu) => ({
  meter,
  top: top.map((mvp) => ({ ...mvp, nilai: `+${fmtAngka(mvp.m)} m` })),
});

/**
 * Empty for a single one, so only 2 and up show a count, as in " ×2".
 */
const kali = (n: number) => (n > 1 ? ` ×${fmtAngka(n)}` : '');

/** All of the race that is not drawn on the canvas. */
export function buatHudPacu(hud: HTMLElement, kait: KaitKendali = {}) {
  hud.classList.add('lp-hud', 'komentar-ringkas');
  const tarik = buatBilahTarik(hud);
  const selamatkan = buatSelamatkan(hud);
  const kabar = tambah(hud, 'lp-kabar');
  const label = buatKolamLabel(tambah(hud, 'lp-label'));
  const panelAdu = buatPanelAdu(hud);
  const spanduk = buatSpanduk(hud);
  const kartu = { kawan: tambah(hud, 'lp-kartu kiri'), lawan: tambah(hud, 'lp-kartu kanan') };
  // The rhythm's `update` is taken out because `untukLomba` has its own under that name, which
  // calls this one.
  const { update: updateIrama, ...irama } = buatHudIrama(hud, kait);
  const hitung = buatHitung(hud);
  const kotakHasil = buatKotakHasil(hud);
  const papan = buatPapanTim(hud, {
    logo: ['LOMBA', 'PERAHU'],
    kiri: { nama: 'JALUR KAWAN', meter: PUNCAK_PANGGIL_PACU.kawan.nama },
    kanan: { nama: 'JALUR LAWAN', meter: PUNCAK_PANGGIL_PACU.lawan.nama },
  });
  const panduan = buatPanduan(hud, {
    judul: { kiri: 'KAWAN', kanan: 'LAWAN' },
    // All kinds that begin with `like` share one picture.
    gambar: (kind) => `./pacu/aksi/${kind.startsWith('like') ? 'like' : encodeURIComponent(kind)}.webp`,
    // The column heading already names the team, so "Kawan +270 m" becomes "+270 m".
    ket: ({ ket }) => ket.replace(/^(Kawan|Lawan) /, ''),
    tinggiBaca: () => bentukPanduan().tinggi,
  });
  const kredit = buatPanelKredit(hud, {
    game: 'pacu',
    judul: 'Lomba Perahu',
    sendiri: 'Perahu, pendayung, penonton, air, efek dan suara: buatan sendiri.',
  });
  const sinema = buatLayarSinema(hud);
  const kabarGabung = buatKabarGabung(kabar, {
    maju: { nama: 'Jalur Kawan', kelas: 'kiri' },
    mundur: { nama: 'Jalur Lawan', kelas: 'kanan' },
  });
  const ukurUnit = pasangUnitU(hud);
  let ukPanduan = 100;
  let ruangAtas = 0;
  // Has to follow the builders above: the list is taken once, and a panel added later would be
  // neither measured nor watched.
  const ditengah = [...hud.querySelectorAll('.lp-tarik, .lp-adu, .lp-spanduk, .lp-selamat, .lp-kabar, .lp-hitung')];

  // Tells the labels which part of the middle is taken, as fractions of the window. On a 390 by
  // 844 screen, a panel 195 wide that ends at 211 gives a half width of 0.25 and a bottom of 0.25.
  function ukurTengah() {
    const kotak = ditengah.map((el) => el.getBoundingClientRect());
    label.hindari(
      kotak.map(({ width, bottom }) => ({ separuh: width / 2 / innerWidth, sampai: bottom / innerHeight })),
    );
  }
  // It tells of a moment that came or went when the page is laid out anyway.
  const pengamat = new ResizeObserver(ukurTengah);
  for (const el of ditengah) pengamat.observe(el);

  function ukur() {
    ukurUnit();
    // An open guide takes its width scaled by `ukPanduan`, plus 1: upright at 100% that is 11.5,
    // closed it is just 1.
    label.ukur(panduan.terbuka() ? 1 + (bentukPanduan().lebar * ukPanduan) / 100 : 1, 1, ruangAtas / 100);
    panduan.ukur();
    // Room at the top moves them all, and changes no size.
    ukurTengah();
  }

  function setCara(cara: Rekam) {
    // The comment word is passed on only while `komentar` is on; gift and picture go through
    // either way.
    papan.setCara({
      kiri: { kata: cara.komentar && cara.kataMaju, gift: cara.giftMaju, img: cara.imgMaju },
      kanan: { kata: cara.komentar && cara.kataMundur, gift: cara.giftMundur, img: cara.imgMundur },
    });
  }

  const untukLomba: HudLomba = {
    ...{ ...panelAdu, ...irama, sinema, spanduk, hitung, selamatkan, ...kotakHasil, sorot: panduan.sorot },
    update(keadaan) {
      const { ronde, sisa, win, target, tim } = keadaan;
      papan.update({
        ronde: `LOMBA ${ronde} · SISA`,
        waktu: fmtMenitDetik(sisa),
        win,
        target,
        kiri: isiPanel(tim.kawan),
        kanan: isiPanel(tim.lawan),
      });
      tarik(keadaan);
      updateIrama(keadaan);
    },
    toast({ tim, judul, nama, n, ket, tingkat = 1 }) {
      // Sari with 3 gifts reads "Sari ×3 · Kawan +270 m". From `tingkat` 4 on, the card gets the
      // large style.
      const isi = [buatElemen('b', '', judul), buatElemen('span', '', luruskanEkor(`${nama}${kali(n)} · ${ket}`))];
      tumpuk(kartu[tim], buatElemen('div', tingkat >= 4 ? 'besar' : '', isi), 3100);
    },
    panggil(tim, n, denganSpanduk = false) {
      papan.panggil(SISI_HUD[tim]);
      // The board reacts to each call, the banner only when asked for.
      if (denganSpanduk) spanduk(`${PUNCAK_PANGGIL_PACU[tim].nama}${kali(n)}!`, gayaSpanduk(tim));
    },
    naik({ tim, nama, lv }) {
      const el = buatElemen('div', `naik ${SISI_HUD[tim]}`);
      // This goes in as HTML, so the viewer's name must be escaped. The banner below takes a
      // shortened name instead, to fit its line.
      el.innerHTML = `${htmlLevel(lv)}<b>${amankanHtml(tanpaAt(nama))}</b> naik <em>Lv${lv}</em> · ${gelarLevel(lv).nama}`;
      tumpuk(kabar, el, 3500);
      if (lv >= 10) spanduk(`${potongAwal(tanpaAt(nama), 14)} LEGENDA!`, gayaSpanduk(tim));
    },
  };

  addEventListener('resize', ukur);
  addEventListener('keydown', (e) => {
    // Goes by the key's place on the keyboard, not its letter. Repeats are dropped, or holding the
    // key would flicker the guide.
    if (e.code !== 'KeyG' || e.repeat || !tombolUntukGame(e)) return;
    panduan.alih();
    // Opening or closing the guide changes the room left for labels.
    ukur();
  });
  ukur();

  return {
    ...{ ...untukLomba, irama: irama.irama, kredit, ukur, setCara },
    labelAksi: label.tulis,
    setTim({ maju, mundur, cara, baru }: Omit<PesanTim, 't'>) {
      // Without both sides nothing changes. `cara` may be missing, and then the ways to join shown
      // before stay.
      if (!maju || !mundur) return;
      papan.setPemain({ kiri: maju.n ?? 0, kanan: mundur.n ?? 0 });
      if (cara) setCara(cara);
      kabarGabung(baru);
    },
    setOverlay(overlay: unknown, baris: readonly BarisPanduan[] | null) {
      if (adalahRekam(overlay)) {
        // Only an explicit false hides a part; a missing switch leaves it shown.
        for (const saklar of SAKLAR) hud.classList.toggle(`tanpa-${saklar}`, overlay[saklar] === false);
        ruangAtas = saringReal(overlay.ruangAtas, 0, 35, 0);
        ukPanduan = saringReal(overlay.ukPanduan, 0, 200, 100);
        hud.style.setProperty('--atas', `${ruangAtas}%`);
      }
      // Anything that is not a record reaches the guide as null, while the switches and both sizes
      // keep their last values.
      panduan.setOverlay(adalahRekam(overlay) ? overlay : null, baris);
      ukur();
    },
  };
}

export type HudPacu = ReturnType<typeof buatHudPacu>;
