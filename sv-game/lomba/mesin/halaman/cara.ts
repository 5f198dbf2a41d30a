import {
  type Halaman,
  type InfoHalaman,
  type OperasiGame,
  type PotretGame,
  tempatBawaan,
} from '../../../runtime/halaman';
import type { GudangRonde } from '../../../runtime/keadaan';
import { buatPeta } from '../../../runtime/keadaan/jepit';
import { isiDari } from '../../../runtime/keadaan/templat';
import { cekPindahCara } from '../../../runtime/mode-main';
import { adalahRekam, keRekam, type Rekam } from '../../../shared/bersih/saring';
import { MODE_MAIN, type ModeMain } from '../../../shared/dua-kubu';
import type { GudangLomba } from '../potret';
import { bacaTitipan, type IntiBerpindah } from '../titipan';

export interface OpsiCaraMain {
  info: InfoHalaman;
  /** The page's own mode. */
  kini: ModeMain;
  gudang: GudangLomba;
  inti: IntiBerpindah;
  /** Takes what lies in the gift bus into the core. */
  serap?(): void;
  potret: Omit<PotretGame, 'gudang'>;
}

/**
 * Rules that name the other play mode reload the page. Its race begins anew, but what viewers have paid for goes over, and
 * a mode that comes back within the live finds its own trophies, streak and supporters.
 */
export function ikutiCara(opsi: OpsiCaraMain): Pick<OperasiGame, 'pindah' | 'potret'> {
  const { info, kini, gudang, inti, potret } = opsi;
  const { titipan } = gudang;
  const selamaLive = { penyimpanan: tempatBawaan(info).penyimpanan, umurMaks: Number.POSITIVE_INFINITY };
  let dilaporkan = false;
  let diambil = false;

  function titipkan(aturan: Rekam, { link }: Halaman) {
    link?.siram();
    opsi.serap?.();
    const { sesi, wseq } = link?.keadaan() ?? {};
    if (!sesi) return;
    // A card that waits here would be old news when this mode comes back.
    const ronde = { S: { ...potret.ambil(), kartu: undefined }, kt: potret.koinPenonton?.() };
    const S = { ...titipan.baca(selamaLive)?.S, [kini]: ronde, bawa: inti.titip(), aturan };
    titipan.simpan({ ...selamaLive, S, sesi, wseq });
  }

  function terimaTitipan({ [kini]: ronde, bawa, aturan }: Rekam): boolean {
    if (!bawa) return false;
    if (adalahRekam(ronde) && potret.pakai(keRekam(ronde.S)) !== false) {
      inti.ulangi();
      Object.assign(potret.koinPenonton?.() ?? {}, isiDari(buatPeta<number>(), ronde.kt));
    }
    inti.sambut(bacaTitipan(bawa), keRekam(aturan));
    return true;
  }

  /** The round's own snapshot now holds what was taken; the other mode's round stays for its return. */
  function lepasTitipan() {
    const catatan = titipan.baca(selamaLive);
    const lain = MODE_MAIN.filter((mode) => mode !== kini);
    if (catatan)
      titipan.simpan({ ...selamaLive, ...catatan, S: Object.fromEntries(lain.map((mode) => [mode, catatan.S[mode]])) });
  }

  const milik: GudangRonde = {
    ...gudang[kini],
    pulihkan(syarat) {
      const pulihan = gudang[kini].pulihkan(syarat);
      if (!pulihan) titipan.pulihkan({ ...syarat, ...selamaLive, pakai: terimaTitipan });
      return pulihan;
    },
    simpan(isi) {
      if (!gudang[kini].simpan(isi)) return false;
      if (!diambil) lepasTitipan();
      diambil = true;
      return true;
    },
  };

  return {
    potret: { ...potret, gudang: milik },
    pindah: (aturan, halaman) =>
      cekPindahCara(aturan, kini, {
        game: info.id,
        token: info.token,
        link: halaman.link,
        bawa: () => titipkan(aturan, halaman),
        hapusPotret: () => gudang.hapusSemuaPotret(selamaLive.penyimpanan),
        lapor(...galat) {
          if (dilaporkan || !halaman.link?.tersambung) return;
          dilaporkan = true;
          halaman.laporGalat(...galat);
        },
      }),
  };
}
