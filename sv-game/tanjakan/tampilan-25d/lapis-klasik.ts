// The new version's rules under the classic look: its win modes, and its tiered vehicles played by the classic cast.
import { AKSI_LAMA_25, KENDARAAN_TINGKAT } from '../../shared/tanjakan/kendaraan';
import { JARAK_DATANG, JARAK_DATANG_BAWAAN, PANJANG_PENDORONG } from '../../shared/tanjakan/pendorong-25d';
import { TINGKAT_LAMA } from '../../shared/tanjakan/tangga';
import { pasangLapisMenang } from '../hud/lapis-menang';
import { buatPengendaliMenang } from '../inti/cara-menang';
import { ADEGAN_25, buatJudulHasil, PERAN_25 } from '../kanvas';
import type { MikserSuara } from '../kanvas/suara';
import type { Game25 } from './game';
import { geserPortal } from './klasik/dunia';

/** Writes or removes a table's entry; the result puts back what was there. */
function tukar<T>(tabel: Record<string, T>, kunci: string, nilai: T | undefined): () => void {
  const lama = tabel[kunci];
  if (nilai === undefined) delete tabel[kunci];
  else tabel[kunci] = nilai;
  // Undoing is the same swap with the old value. An entry that was missing has `lama` undefined,
  // so the undo deletes it again.
  return () => void tukar(tabel, kunci, lama);
}

/** Gives every tiered vehicle the part of its base kind. The result undoes that. */
export function pasangPemeranKlasik(): () => void {
  // The result is one flat list of undo functions, three for each vehicle.
  const pulihkan = Object.entries(KENDARAAN_TINGKAT).flatMap(([id, { label, golongan, tingkat, ikon }]) => {
    const alias = AKSI_LAMA_25[id];
    // Tiers count from 1, so tier 1 reads index 0 of the table.
    const lama = TINGKAT_LAMA[tingkat - 1];
    // The base kind's part comes first, so that the vehicle's own name, team and tiers win over
    // it. A `besar` of the base kind stays; without one, an old tier of 4 or more makes it from
    // team and tier, such as `maju4`.
    const peran = {
      ...PERAN_25[alias],
      ...{ nama: label, tim: golongan, tingkat: lama, tingkatP: tingkat, km: id, alias },
      ikon: `tanjakan25/poles/ikon/${ikon}.webp`,
      besar: PERAN_25[alias]?.besar ?? (lama >= 4 ? `${golongan}${lama}` : undefined),
    };
    return [
      tukar(PERAN_25, id, peran),
      tukar(JARAK_DATANG, id, JARAK_DATANG[alias] ?? JARAK_DATANG_BAWAAN),
      tukar(PANJANG_PENDORONG, id, PANJANG_PENDORONG[alias]),
    ];
  });
  return () => {
    for (const satu of pulihkan) satu();
  };
}

interface OpsiKlasik25 {
  game: Game25;
  suara?: MikserSuara | null;
  poles?: { readonly on: boolean } | null;
}

export type Klasik25 = ReturnType<typeof buatKlasik25>;

export function buatKlasik25({ game, suara, poles }: OpsiKlasik25) {
  const { G, S, step } = game;
  let lepasPemeran: (() => void) | null = null;

  // Both callbacks below read `baru` while they run, not while it is being made.
  const baru = buatPengendaliMenang(game, {
    kunciSesi: 'tn25-klasik-menang',
    syarat: ({ versi, versiPilih }) => versi === 'poles' && versiPilih === 'klasik',
    geserBatas: (meter) => geserPortal(-meter),
    saatGanti(on) {
      // The old swap is undone before a new one is made. Otherwise a second switching on would
      // take the tiered entries for the original ones, and these could not be put back.
      lepasPemeran?.();
      lepasPemeran = on ? pasangPemeranKlasik() : null;
      ADEGAN_25.judulHasil = on ? buatJudulHasil(baru) : null;
      ADEGAN_25.adaHitung = false;
      // All three flags get the same value. They also stay set with this layer off, as long as the
      // polished look is on.
      ADEGAN_25.hitungSeragam = G.perangSisa = G.hitungSendiri = on || poles?.on === true;
    },
    bunyiHitung(_angka, akhir, paritas) {
      suara?.bunyi(akhir ? 'tnDetak' : paritas ? 'tnTik' : 'tnTok', { kuat: akhir ? 1 : 0.8 });
    },
  });
  const lapis = pasangLapisMenang({ baru, G, S });
  // The phase clock is read before the game's own step, so that the rules learn whether it moved
  // forward. The comparison is false when the step left the clock standing or set it back.
  game.step = (dt) => {
    const { faseT } = S;
    step(dt);
    baru.langkah(dt, S.faseT > faseT);
    lapis.perbarui(dt);
    // With the layer off the flag is not written here.
    if (baru.on) ADEGAN_25.adaHitung = baru.hit.angka > 0;
  };

  const { atur, ubahAksi, ronde, pulih } = baru;
  return {
    ...{ baru, atur, ubahAksi, ronde, pulih },
    // A getter, because a copied value would stay as it was when the layer was built.
    get on() {
      return baru.on;
    },
    get alasan() {
      return baru.alasan;
    },
    keadaan: () => ({ ...baru.keadaan(), petaTertukar: lepasPemeran !== null, hud: lapis.keadaan() }),
  };
}
