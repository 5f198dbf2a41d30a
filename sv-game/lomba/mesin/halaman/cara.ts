import { type InfoHalaman, type OperasiGame, tempatBawaan } from '../../../runtime/halaman';
import { cekPindahCara } from '../../../runtime/mode-main';
import type { ModeMain } from '../../../shared/dua-kubu';
import type { GudangLomba } from '../potret';

/** The `pindah` of a race's page in the mode `kini`: rules that name the other mode reload it, with no round kept. */
export function ikutiCara(info: InfoHalaman, kini: ModeMain, gudang: GudangLomba): OperasiGame['pindah'] {
  let dilaporkan = false;
  return (aturan, { link, laporGalat }) =>
    cekPindahCara(aturan, kini, {
      game: info.id,
      token: info.token,
      link,
      hapusPotret: () => gudang.hapusSemuaPotret(tempatBawaan(info).penyimpanan),
      lapor(...galat) {
        if (dilaporkan || !link?.tersambung) return;
        dilaporkan = true;
        laporGalat(...galat);
      },
    });
}
