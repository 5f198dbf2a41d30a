import type { Object3D } from 'three';
import { infoAksiZombi, LAMA_AKSI_MIN, lamaAksiZombi } from './info';
import type { AktorAksiZombi, HasilAksiZombi, OpsiAksiZombi, PengelolaAksiZombi } from './tipe';

const BATAS_AKTOR_ZOMBI = 6;
const BATAS_AKTOR_TUNDA = 2;
/** Seconds for which a scene that had to give way stays away, so that two do not flicker in turn. */
const JEDA_USIR_AKTOR = 1.5;

export interface OpsiKolamAktor {
  scene: Object3D;
  /** The most scenes at once, and the most deferred ones among them. */
  batas?: number;
  kecilMaks?: number;
  buat(kind: string, ditunda: boolean): AktorAksiZombi | null;
}

export type KolamAktorZombi = PengelolaAksiZombi;

interface Entri {
  kunci: string;
  aktor: AktorAksiZombi;
  /** The tier, or 0 for a deferred scene. */
  prioritas: number;
}

const kunciAktor = (kind: string, ditunda: boolean) => (ditunda ? `${kind}~` : kind);

function lengkapi(kind: string, opsi: Partial<OpsiAksiZombi>): OpsiAksiZombi {
  const info = infoAksiZombi(kind);
  const { n = 1, nama = '', av = '', tingkat = info?.tingkat ?? 1, khusus = info?.khusus ?? false } = opsi;
  return { n, nama, av, tingkat, khusus, ditunda: opsi.ditunda ?? false, awal: opsi.awal };
}

/** Decides which of a team's scenes run, and which gives way to a dearer one. */
export function buatKolamAktorZombi(opsiKolam: OpsiKolamAktor): KolamAktorZombi {
  const { scene, batas = BATAS_AKTOR_ZOMBI, kecilMaks = BATAS_AKTOR_TUNDA, buat } = opsiKolam;
  const jadi = new Map<string, AktorAksiZombi>();
  const diusirSampai = new Map<string, number>();
  /** In the order in which they started. */
  const berjalan: Entri[] = [];
  let jam = 0;

  function siapkan(kind: string, ditunda: boolean) {
    const kunci = kunciAktor(kind, ditunda);
    const aktor = jadi.get(kunci) ?? buat(kind, ditunda);
    if (!aktor) return null;
    jadi.set(kunci, aktor);
    if (aktor.obj && !aktor.obj.parent) scene.add(aktor.obj);
    return aktor;
  }

  function hentikan(i: number) {
    berjalan[i].aktor.diam();
    berjalan.splice(i, 1);
  }

  /** True when there is room, if need be at the cost of the oldest of the cheapest scenes. */
  function beriTempat(prioritas: number): boolean {
    if (prioritas === 0 && berjalan.filter((entri) => entri.prioritas === 0).length >= kecilMaks) return false;
    if (berjalan.length < batas) return true;
    const korban = berjalan.reduce((a, b) => (b.prioritas < a.prioritas ? b : a));
    if (prioritas <= korban.prioritas) return false;
    diusirSampai.set(korban.kunci, jam + JEDA_USIR_AKTOR);
    hentikan(berjalan.indexOf(korban));
    return true;
  }

  function jalankan(kind: string, opsi: OpsiAksiZombi): Partial<HasilAksiZombi> {
    const kunci = kunciAktor(kind, opsi.ditunda);
    const sama = berjalan.findIndex((entri) => entri.kunci === kunci);
    if (sama >= 0 && !opsi.awal) return berjalan[sama].aktor.gabung(opsi);
    if (sama >= 0) hentikan(sama);
    const prioritas = opsi.ditunda ? 0 : opsi.tingkat;
    if (jam < (diusirSampai.get(kunci) ?? jam) || !beriTempat(prioritas)) return {};
    const aktor = siapkan(kind, opsi.ditunda);
    if (!aktor) return {};
    berjalan.push({ kunci, aktor, prioritas });
    return aktor.mulai(opsi);
  }

  return {
    mulai(kind, diberi = {}) {
      const opsi = lengkapi(kind, diberi);
      const { lama = lamaAksiZombi(opsi.tingkat, opsi.khusus, opsi.ditunda), kamera = null } = jalankan(kind, opsi);
      return { lama: Math.max(LAMA_AKSI_MIN, lama), kamera };
    },
    update(dt, t) {
      jam = t;
      for (let i = berjalan.length - 1; i >= 0; i--) if (!berjalan[i].aktor.update(dt, t)) hentikan(i);
    },
    jumlah: () => berjalan.length,
    bersih() {
      for (const aktor of jadi.values()) {
        aktor.obj?.removeFromParent();
        aktor.buang?.();
      }
      jadi.clear();
      diusirSampai.clear();
      berjalan.length = 0;
    },
  };
}
