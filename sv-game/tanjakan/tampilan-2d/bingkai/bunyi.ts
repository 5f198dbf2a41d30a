// The end of a frame: the moments that have just begun, and what the sound layer needs to know.
import { jepit } from '../../../shared/bersih/saring';
import type { HitungMenang } from '../../inti/tipe-menang';
import { RENDER_25 } from '../../kanvas';
import type { KeadaanMobil } from '../../tipe';
import { NAMA_EFEK } from '../efek/efek-video';
import type { Ruang2d } from '../ruang';
import type { KeadaanSuara2d } from '../suara';

/** The speed at which the engine sounds highest, m/s. */
const LAJU_PUNCAK = 38;

/** The result is true in the one frame in which its argument turns true. */
function saatMenyala() {
  let lalu = false;
  return (kini: boolean) => {
    const baru = kini && !lalu;
    lalu = kini;
    return baru;
  };
}

export function buatBunyiBingkai(ruang: Ruang2d) {
  const { G, S, V, suara, menang, pemandangan, bunyi } = ruang;
  const perang = ruang.war.st;
  const [mulaiPerang, mulaiFinis] = [saatMenyala(), saatMenyala()];
  let juara = 0;
  const keadaan: KeadaanSuara2d = { fase: S.fase, B: 0, war: 0, progres: 0, sisa: null, akhirDetik: 0, zona: '' };

  return (car: KeadaanMobil, hitung: HitungMenang | null, momen: boolean, dt: number) => {
    if (mulaiPerang(perang.mentah)) bunyi('t2MomenAduKuat');
    if (G.juara > juara) bunyi('t2MomenRekor');
    juara = G.juara;
    if (mulaiFinis(hitung?.sisi === 'finis' && hitung.sisa > 0)) {
      const { W, H } = RENDER_25;
      bunyi('t2MomenFinish');
      // On a wide screen as large as on an upright one: it would hide the car that has to hold.
      const w = 1.1 * Math.min(W, H);
      ruang.efekVideo.main(NAMA_EFEK.kembangApi, { x: W / 2, y: 0.22 * H, w, sampai: 4, gelap: 0.6 });
    }
    if (!suara) return;
    const { selip, beban } = ruang.host.suspensi;
    suara.mesin(Math.min(1, Math.hypot(car.vx, car.vy) / LAJU_PUNCAK), G.st.gas, selip > 0.35, beban * (1 - V.diam));
    suara.musik(true);
    suara.duck('momen', momen);
    keadaan.fase = S.fase;
    keadaan.B = V.diam;
    keadaan.war = perang.a;
    keadaan.progres = jepit(car.x / Math.max(1, G.track?.finish ?? S.aturan.panjangArena), 0, 1);
    keadaan.sisa = hitung?.sisa ?? null;
    keadaan.akhirDetik = menang.akhirDetik();
    keadaan.zona = pemandangan.zona();
    suara.keadaan(keadaan, dt);
    suara.kendaraan();
  };
}
