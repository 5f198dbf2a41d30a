import './sinema.css';
import type { TimZombi } from '../../shared/zombi/aksi';
import type { SinemaAkhirZombi } from './kamera';
import type { PentasZombi } from './tipe';

/** Seconds after the end of a round. */
const WAKTU_SINEMA_ZOMBI = { hitung: [0.4, 1, 1.6], puncak: 2.2, jebol: 2.7, sambut: 2.9, usai: 5.4 } as const;
const GERAK_LAMBAT = 0.2;

export interface SinemaZombi {
  /** From the end of a round to the start of the next. */
  readonly kini: SinemaAkhirZombi | null;
  /** The factor on the picture's time; the simulation is never slowed. */
  skalaWaktu(): number;
  /** Begins at second t. What lies before it shows as done, and is neither announced nor heard. */
  mulai(pemenang: TimZombi, t: number): void;
  langkah(dt: number): void;
  hentikan(): void;
}

type Isyarat = readonly [detik: number, kerja: (pemenang: TimZombi) => void];

function pasangLapis(kanvas: HTMLElement, kelas: string, teks = '') {
  const lapis = document.createElement('div');
  lapis.className = kelas;
  lapis.textContent = teks;
  kanvas.after(lapis);
  return (on: boolean) => void lapis.classList.toggle('on', on);
}

/** The end of a round: a slowed countdown, then the door bursts or the zombie faints. */
export function buatSinemaZombi(pentas: PentasZombi, kanvas: HTMLElement): SinemaZombi {
  const { hud, suara, pendukung, kamera, ctx } = pentas;
  const { pintu } = pentas.dunia;
  const { hitung, puncak, jebol, sambut, usai } = WAKTU_SINEMA_ZOMBI;
  const balon = pasangLapis(kanvas, 'zb-balon', 'Ayo masuk, makan dulu!');
  const vinyet = pasangLapis(kanvas, 'zb-vinyet');
  let kini: SinemaAkhirZombi | null = null;
  let berikut = 0;

  function hitungMundur(angka: number) {
    hud.besar('hitung', angka, 0.6);
    suara?.momen('hitung');
  }

  function putuskan(pemenang: TimZombi) {
    vinyet(false);
    kamera.getar(1);
    if (pemenang === 'lapar') {
      pintu.jebol();
      hud.besar('brak', 0, 0.9);
      ctx.rend.pulseBloom(0.6);
      suara?.momen('brak');
    } else {
      hud.besar('pingsan', 0, 3);
      suara?.momen('pingsan');
      pendukung.sorak('kebun');
    }
  }

  function sambutPemenang(pemenang: TimZombi) {
    suara?.momen(pemenang === 'lapar' ? 'menang' : 'kalah');
    if (pemenang !== 'lapar') return;
    pintu.tampilKuali(true);
    balon(true);
    pendukung.sorak('lapar');
  }

  const isyarat: readonly Isyarat[] = [
    ...hitung.map((detik, i): Isyarat => [detik, () => hitungMundur(hitung.length - i)]),
    [puncak, putuskan],
    [jebol, (pemenang) => pemenang === 'lapar' && hud.besar('jebol', 0, 2.6)],
    [sambut, sambutPemenang],
    [usai, () => balon(false)],
  ];

  return {
    get kini() {
      return kini;
    },
    skalaWaktu: () => (kini && kini.t > hitung[0] && kini.t < puncak ? GERAK_LAMBAT : 1),
    mulai(pemenang, t) {
      kini = { pemenang, t };
      berikut = isyarat.filter(([detik]) => detik <= t).length;
      vinyet(t < puncak);
      if (pemenang !== 'lapar' || t < puncak) return;
      pintu.set(3);
      pintu.tampilKuali(t >= sambut);
      balon(t >= sambut && t < usai);
    },
    langkah(dt) {
      if (!kini) return;
      kini.t += dt;
      while (berikut < isyarat.length && kini.t >= isyarat[berikut][0]) isyarat[berikut++][1](kini.pemenang);
    },
    hentikan() {
      kini = null;
      vinyet(false);
      balon(false);
    },
  };
}
