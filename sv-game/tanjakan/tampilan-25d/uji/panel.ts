// Buttons for the scenario runner.
import { buatElemen, buatTombol } from '../../../runtime/elemen';
import { AKSI_TANJAKAN } from '../../../shared/tanjakan/tabel';
import { namaAksi25 } from '../../hud/ikon';
import type { Uji25 } from '.';
import './panel.css';

/**
 * Matches by prefix, except that "win" must be the whole name. Otherwise "winKurang" would be
 * caught here, since this pattern is tried before the next one.
 */
const ADEGAN_MAJU = /^(maju|finis|menang|podium|bensin|follow|win$)/;
const ADEGAN_MUNDUR = /^(mundur|jebol|portal|sapi|mogok|badai|kuras|winKurang$)/;

/** It gives the focus back, or the game's keys would press it again. */
function tombol(teks: string, klik: (diri: HTMLButtonElement) => unknown, kelas = '') {
  // The handler receives its own button, which lets the toggles below rewrite their label.
  const diri = buatTombol(kelas, teks, () => {
    diri.blur();
    klik(diri);
  });
  return diri;
}

const bagian = (judul: string, isi: Node[]) => buatElemen('section', '', [buatElemen('h4', '', judul), ...isi]);

/**
 * Builds five lines from one reading of the status and one of the bus account. The broken-portal
 * mark, the duel and the dropped count appear only when there is something to tell.
 */
function teksStatus(U: Uji25) {
  const s = U.status();
  const a = U.akun();
  return [
    `${s.fase} ronde ${s.ronde} · ${Math.round(s.x)}/${s.finish} m`,
    `portal ${s.hp}/${s.hpMax}${s.jebol ? ' JEBOL' : ''} · finis ${s.finishT}`,
    `dorongan ${s.pushes}${s.adu ? ` · ADU ${s.adu}` : ''} · zoom ${s.zoom}`,
    `bus ${a.busTotal}/${a.busApplied} · tertunda ${a.tertunda}${a.dibuang > 0 ? ` · dibuang ${a.dibuang}` : ''}`,
    `fps ${s.fps} · partikel ${s.partikel}`,
  ].join('\n');
}

export function pasangPanelSkenario(U: Uji25): void {
  const adegan = U.daftarAdegan.map((nama) => {
    // A scene that fits neither pattern gets no class and keeps the plain button look.
    const kelas = ADEGAN_MAJU.test(nama) ? 'maju' : ADEGAN_MUNDUR.test(nama) ? 'mundur' : '';
    return Object.assign(
      tombol(nama, () => U.adegan(nama), kelas),
      { title: U.ADEGAN[nama].ket },
    );
  });
  // The HUD's name for an action wins, and the table's name is used if that is empty. Actions of
  // the "musuh" side get the same class as the backward scenes.
  const aksi = ['roket', 'tnt', 'jetKawan', 'jet'].map((kind) => {
    const { g, nama } = AKSI_TANJAKAN[kind];
    return tombol(
      namaAksi25(kind, g) || nama,
      () => U.kirim(kind, { nama: 'Penguji' }),
      g === 'musuh' ? 'mundur' : 'maju',
    );
  });
  // The gas and pause buttons ask for the opposite of the current status, then take their label
  // from what the call returns. A change made elsewhere therefore leaves the label as it was until
  // the next click.
  const alat = [
    tombol('Paksa finis (1 dtk)', () => U.paksaFinis(1)),
    tombol('Paksa jebol', () => U.paksaJebol()),
    tombol('Banjir 5.000/dtk · 10 dtk', () => U.banjir(5000, 10)),
    tombol('Gas: mati', (diri) => diri.replaceChildren(U.gas(!U.status().gas) ? 'Gas: nyala' : 'Gas: mati')),
    tombol('Jeda', (diri) => diri.replaceChildren(U.jeda(!U.status().dijeda) ? 'Lanjut' : 'Jeda')),
    tombol('Ronde baru', () => U.rondeBaru()),
  ];
  const status = buatElemen('pre', '');
  // The fold button refers to panel inside its own initialiser, which works because the handler
  // runs only on a click, after the assignment.
  const panel: HTMLElement = buatElemen('aside', '', [
    buatElemen('header', '', ['Skenario 2.5D', tombol('–', () => panel.classList.toggle('lipat'))]),
    bagian('Adegan (siap foto)', adegan),
    bagian('Aksi tingkat 4 & 5', aksi),
    bagian('Alat', alat),
    status,
  ]);
  panel.id = 't25Skenario';
  document.body.append(panel);
  // The text is polled twice a second, so the first status shows after half a second.
  setInterval(() => status.replaceChildren(teksStatus(U)), 500);
}
