/*
 * Turns the HUD state of each frame into the texts, bar widths, colours and warning classes of the
 * meters. buatMeter looks up the elements once and wraps nearly every write in saatBerubah; update
 * rounds the values before it passes them on, so that changes too small to see cause no write. The
 * gauge is the exception: its markup is built again for a new design or top speed, and its moving
 * parts are updated each frame. The HUD's markup has to stand before buatMeter is called.
 */
import { jepit } from '../../shared/bersih/saring';
import { ambilTemaWidget } from '../../shared/tanjakan/bawaan';
import type { KeadaanHud } from '../tipe';
import { tulisD7 } from './digit-d7';
import { fmtAngka } from './ikon';
import type { KonteksHud } from './konteks';
import { ambilBagianGauge, type BagianGauge, buatGaugeLaju, perbaruiGaugeLaju } from './pengukur';
import { saatBerubah } from './saat-berubah';
import { desainWidget } from './tema';

const persen = (bagian: number, angka: number) => `${(bagian * 100).toFixed(angka)}%`;

/** The meters of the streamer's car and of the round: WIN and its target, road, wall, fuel, speed. */
export function buatMeter(k: KonteksHud) {
  const d7Win = [...k.root.querySelectorAll<HTMLElement>('.h-win-7 .d7')];
  const d7Target = [...k.root.querySelectorAll<HTMLElement>('.wt-7 .d7')];
  const wt = k.el('h-wt');
  const tembok = k.el('h-tembok');
  const gauge = k.el('h-gauge');
  // Null until the first bangunGauge, and replaced by each later one, because new markup makes the
  // old parts useless.
  let pengukur: BagianGauge | null = null;
  let desain = '';
  let puncak = 200;
  let warnaBensin = '';
  // NaN makes the first comparison with hp false, so the wall does not flash as damaged on the
  // first frame.
  let hpLalu = Number.NaN;
  let rusakT = 0;

  const teks = (kelas: string) => {
    const el = k.el(kelas);
    return (isi: string) => {
      el.textContent = isi;
    };
  };
  /** Writes a number as text whenever it changes. */
  const angka = (kelas: string, bentuk: (n: number) => string = fmtAngka) => {
    const tulis = teks(kelas);
    return saatBerubah((n: number) => tulis(bentuk(n)));
  };
  const lebar = (kelas: string, desimal: number) => {
    const el = k.el(kelas);
    return saatBerubah((bagian: number) => {
      el.style.width = persen(bagian, desimal);
    });
  };
  const kelas = (el: HTMLElement, nama: string) =>
    saatBerubah((aktif: boolean) => void el.classList.toggle(nama, aktif));

  const winAngka = k.el('h-win-n');
  const wtAngka = k.el('wt-n');
  const tulisWin = saatBerubah((win: number) => {
    tulisD7(d7Win, win);
    tulisD7(d7Target, win);
    winAngka.textContent = wtAngka.textContent = String(win);
    winAngka.classList.toggle('minus', win < 0);
    wtAngka.classList.toggle('minus', win < 0);
  });

  const wtT = teks('wt-t');
  const wtT2 = teks('wt-t2');
  const wtSisa = teks('wt-sisa');
  const wtIsi = k.el('wt-isi');
  // A target of 0 means none. With win 5 and target 10 the bar is 50% wide and 5 WIN are missing;
  // a negative win leaves the bar empty but raises the number that is missing.
  const tulisTarget = saatBerubah((win: number, target: number) => {
    const capai = target > 0 && win >= target;
    wt.classList.toggle('tanpa', target === 0);
    wt.classList.toggle('penuh', capai);
    wtT(String(target));
    wtT2(String(target));
    wtIsi.style.width = target ? `${jepit(win / target, 0, 1) * 100}%` : '0%';
    if (!target) wtSisa('Tanpa target');
    else wtSisa(win >= target ? 'TARGET TERCAPAI!' : `${target - win} WIN lagi menuju target`);
  });

  const jarak = angka('h-jarak');
  const panjang = angka('h-panjang');
  const progIsi = lebar('h-prog-isi', 2);
  const progMobil = k.el('h-prog-mobil');
  const letakMobil = saatBerubah((bagian: number) => {
    progMobil.style.left = persen(bagian, 2);
  });

  const tembokIsi = lebar('h-tembok-isi', 2);
  const tembokAngka = angka('h-tembok-n', (hp) => `${fmtAngka(hp)} m`);
  const kritis = kelas(tembok, 'kritis');
  const rusak = kelas(tembok, 'rusak');

  const bensinIsi = lebar('h-bensin-isi', 3);
  const bensinEl = k.el('h-bensin-isi');
  // warnaBensin is read here but is no argument, so a new theme colour shows only after lupa,
  // which segarkanTema calls.
  const bensinWarna = saatBerubah((rona: number) => {
    bensinEl.style.background = warnaBensin || `hsl(${rona} 85% 55%)`;
  });
  const bensinAngka = angka('h-bensin-n', (n) => `${n}%`);
  const habis = kelas(k.el('h-bensin'), 'habis');

  const lajuAngka = angka('h-laju-n', String);
  const mobil = [progMobil, k.el('adu-mobil')] as HTMLImageElement[];
  const tulisMobil = saatBerubah((varian: string | undefined) => {
    const alamat = k.alamatMobil(varian);
    for (const img of mobil) img.src = alamat;
  });

  function bangunGauge() {
    gauge.innerHTML = buatGaugeLaju(desain, puncak);
    pengukur = ambilBagianGauge(gauge);
  }

  function perbaruiTembok({ hp, hpMax }: KeadaanHud, dt: number) {
    // A wall without a maximum counts as empty, and so as critical.
    const sisa = hpMax > 0 ? Math.max(0, hp / hpMax) : 0;
    tembokIsi(Math.round(Math.min(1, sisa) * 10_000) / 10_000);
    // Rounded up, so that a wall with 0.4 left still shows 1 and not 0.
    tembokAngka(Math.ceil(hp));
    kritis(sisa < 0.25);
    // Each loss of more than 0.01 starts the damage mark anew at 0.35; without one it runs down by
    // dt. A wall under steady fire therefore stays marked.
    if (hpLalu - hp > 0.01) rusakT = 0.35;
    else rusakT = Math.max(0, rusakT - dt);
    hpLalu = hp;
    rusak(rusakT > 0);
  }

  return {
    update(s: KeadaanHud, dt: number) {
      tulisWin(s.win);
      tulisTarget(s.win, Number.isFinite(s.targetWin) ? s.targetWin : 0);
      jarak(Math.round(s.jarak));
      panjang(Math.round(s.panjang));
      // Four decimals are the two that the percentage shows: a third of the road becomes 0.3333,
      // written as 33.33%. A road of length 0 is divided by 1 instead.
      const maju = Math.round(jepit(s.jarak / (s.panjang || 1), 0, 1) * 10_000) / 10_000;
      progIsi(maju);
      letakMobil(maju);
      perbaruiTembok(s, dt);

      bensinIsi(Math.round(Math.max(0, s.bensin) * 10) / 1000);
      // The hue runs from red at 10 or less to green at 70 or more; 40 gives 60, a yellow.
      bensinWarna(Math.round(jepit((s.bensin - 10) / 60, 0, 1) * 120));
      bensinAngka(Math.ceil(s.bensin));
      habis(s.bensin < 15);

      const laju = Math.abs(s.laju);
      lajuAngka(Math.round(laju));
      // A missing or zero top speed keeps the last scale. The gauge is rebuilt before the speed is
      // drawn, so both use the same puncak.
      if (s.lajuMaks && s.lajuMaks !== puncak) {
        puncak = s.lajuMaks;
        bangunGauge();
      }
      perbaruiGaugeLaju(pengukur, laju, s.bensin, puncak);
    },
    mobil: tulisMobil,
    /** The WIN number is written again at the next update. */
    lupaWin: tulisWin.lupa,

    /** Takes over the design of the speed gauge and the colour of the fuel bar. */
    segarkanTema() {
      const baru = desainWidget(k, 'laju');
      if (baru !== desain) {
        desain = baru;
        bangunGauge();
      }
      warnaBensin = ambilTemaWidget(k.overlay, 'bensin').aksen;
      bensinWarna.lupa();
      tulisWin.lupa();
    },
  };
}
