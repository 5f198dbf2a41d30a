import { amankanHtml } from '../../shared/hud/teks';
import { TIM_ZOMBI, type TimZombi } from '../../shared/zombi/aksi';
import { teratasZombi } from '../inti/nama';
import type { KeadaanZombi, PetaNama } from '../inti/tipe';
import { penulisHtml, penulisTeks, tambah } from './elemen';
import { IKON_HUD_ZOMBI } from './ikon';
import { fmtKeAtas } from './meter';

const JEDA_PAPAN = 0.25;

/** A row of a board or of the podium. */
export function htmlBaris(peringkat: number, nama: string, koin: number, av = ''): string {
  const [huruf = '?'] = nama;
  const foto = av.startsWith('https://')
    ? `<img src="${amankanHtml(av)}" alt="" referrerpolicy="no-referrer" onerror="this.remove()">`
    : '';
  return (
    `<div class="zb-baris"><b class="zb-peringkat">${amankanHtml(peringkat)}</b>` +
    `<i class="zb-av">${amankanHtml(huruf.toUpperCase())}${foto}</i><span class="zb-nama">${amankanHtml(nama)}</span>` +
    `${peringkat === 1 ? '<em>♛</em>' : ''}<b class="zb-koin">${fmtKeAtas(koin)}</b></div>`
  );
}

const papanTimZombi = (peta: PetaNama): string =>
  teratasZombi(peta, 3)
    .map(([nama, koin], i) => htmlBaris(i + 1, nama, koin))
    .join('') || '<div class="zb-baris zb-kosong">belum ada</div>';

function buatPapanTim(akar: HTMLElement, tim: TimZombi, ikon: string) {
  const el = tambah(akar, `zb-papan zb-${tim}`);
  const kepala = tambah(el, 'zb-papan-kepala', `${ikon}<span>${TIM_ZOMBI[tim].nama.toUpperCase()}</span>`);
  const tulisJumlah = penulisTeks(tambah(kepala, 'zb-koin'), (koin: number) => (koin > 0 ? fmtKeAtas(koin) : ''));
  const tulisBaris = penulisHtml(tambah(el, 'zb-papan-isi', papanTimZombi(new Map())));
  return (S: KeadaanZombi) => {
    tulisJumlah((S.aturan.papanLive ? S.koinLive : S.koinRonde)[tim]);
    tulisBaris(papanTimZombi((S.aturan.papanLive ? S.mvpLive : S.mvp)[tim]));
  };
}

/** Both leaderboards, rebuilt at most four times a second. */
export function buatPapan(akar: HTMLElement): (S: KeadaanZombi, dt: number) => void {
  const papan = [
    buatPapanTim(akar, 'lapar', IKON_HUD_ZOMBI.mangkuk),
    buatPapanTim(akar, 'kebun', IKON_HUD_ZOMBI.tunas),
  ];
  let versi = -1;
  let tunggu = 0;
  return (S, dt) => {
    tunggu -= dt;
    if (S.mvpV === versi || tunggu > 0) return;
    versi = S.mvpV;
    tunggu = JEDA_PAPAN;
    for (const tulis of papan) tulis(S);
  };
}
