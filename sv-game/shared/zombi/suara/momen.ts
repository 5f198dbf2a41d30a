/*
 * Turns the name of a moment into a sound and into changes to music and ambience. Unknown names
 * and repeats that come too soon are dropped first. The music is steered before a voice is
 * requested, so it reacts even when the bus is muted or the pool refuses.
 */
import { ambilMilik } from '../../bersih/saring';
import { putarBerkasZb } from './berkas';
import type { MesinZb } from './graf';
import type { KolamSuaraZb } from './kolam';
import type { MusikZb } from './musik';
import { RESEP_MOMEN_ZB } from './resep/momen';
import type { SuasanaZb } from './suasana';

/** Above that of every action. */
const PRIO_AKHIR = 21;

/** Sounds the moments of a round, and tells the music of them. */
export function buatBunyiMomen(mesin: MesinZb, kolam: KolamSuaraZb, musik: MusikZb, suasana: SuasanaZb) {
  const terakhir = new Map<string, number>();
  let hitungan = 0;
  let benturan = 0;

  function pengaruhi(nama: string, kini: number, sejak: number) {
    if (nama === 'hitung') {
      // Calls less than 1.6 s apart count 0, 1, 2 and then stay at 2; a first call has an infinite
      // gap and gives 0.
      hitungan = sejak < 1.6 ? Math.min(2, hitungan + 1) : 0;
      musik.tahanMusikZb(0);
    } else if (nama === 'ayo') {
      musik.aturTegang(false);
      // The hold set by 'hitung' has no end of its own, so it is given one here; music that was
      // not held only dips.
      if (musik.keadaan() === 'ditahan') musik.tahanMusikZb(1.3);
      else musik.redamMusikZb(-8, 1.6);
      suasana.kokok(kini + 0.9);
    } else if (nama === 'ambang') {
      musik.aturTegang(true);
    } else if (nama === 'brak' || nama === 'pingsan') {
      musik.redamMusikZb(-8, 1.6);
    }
  }

  return (nama: string): void => {
    const resep = ambilMilik(RESEP_MOMEN_ZB, nama);
    if (!resep || !mesin.bisaMain()) return;
    const kini = mesin.graf.ctx.currentTime;
    const sejak = kini - (terakhir.get(nama) ?? Number.NEGATIVE_INFINITY);
    if (sejak < resep.jeda) return;
    terakhir.set(nama, kini);
    pengaruhi(nama, kini, sejak);

    const { bus, gain } = resep;
    const penutup = nama === 'menang' || nama === 'kalah';
    if (!mesin.terdengar(bus)) {
      if (penutup) musik.tahanMusikZb(0.5);
      return;
    }
    const v = bus === 'akhir' ? kolam.ambilSuaraZb(bus, PRIO_AKHIR, 0.26, gain) : kolam.ambilSuaraZb(bus, 1, 0, gain);
    if (!v) return;
    const mulai = kini + 0.01;
    const lamaBerkas = putarBerkasZb(v, mulai, nama);
    // Only 'kena' advances the hit counter, and only when no file played; other recipes get the
    // count position.
    if (lamaBerkas === null) resep.main(v, mulai, nama === 'kena' ? benturan++ : hitungan);
    const lama = lamaBerkas ?? resep.lama;
    // Replaces the pool's default of one second, after which a sweep would cut a longer sound off.
    v.akhir = mulai + lama + 0.8;
    if (penutup) musik.tahanMusikZb(lama + 0.6);
  };
}
