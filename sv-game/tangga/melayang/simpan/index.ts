import { buatGudangRonde } from '../../../runtime/keadaan';
import { tulisUrutan } from '../../../runtime/sambungan/urutan';
import type { IntiMelayang } from '../../inti/melayang';
import { alasanBawa, bacaBawa, hapusBawa, type OpsiBacaBawa, type SimpananVersi } from '../../simpan/bawa';
import { KUNCI_POTRET } from '../../simpan/potret';
import { pulihkanKartu } from '../../splash';
import { GAME_TG } from '../../versi';
import { terapkanBawaMelayang } from './bawa';
import { bukaAvatarPotret, kemasAvatarPotret } from './kemas-potret';

/** This version takes a carry-over straight into its core, and keeps the record until a snapshot holds all of it. */
export function simpananMelayang({ inti }: { inti: IntiMelayang }): SimpananVersi {
  const gudang = buatGudangRonde({
    ...{ game: GAME_TG, kunci: KUNCI_POTRET.melayang, kepala: { versi: 'melayang' } },
    ...{ kemas: kemasAvatarPotret, buka: bukaAvatarPotret },
  });
  const catatan: SimpananVersi['catatan'] = { bawa: null, galatBawa: '' };
  let bawaanTersimpan = false;

  function pakaiBawaan(opsi: OpsiBacaBawa) {
    const bawaan = bacaBawa(opsi);
    if (!bawaan) {
      catatan.galatBawa = alasanBawa(opsi);
      if (catatan.galatBawa) hapusBawa(opsi.penyimpanan);
      return;
    }
    catatan.bawa = { dari: bawaan.dari, at: bawaan.at, sisa: terapkanBawaMelayang(inti, bawaan) };
    pulihkanKartu(bawaan.data.kartu);
    bawaanTersimpan = true;
    if (bawaan.sesi) tulisUrutan(opsi.penyimpanan, GAME_TG, bawaan);
  }

  return {
    catatan,
    gudang: {
      ...gudang,
      pulihkan(opsi) {
        const pulihan = gudang.pulihkan(opsi);
        if (!pulihan) pakaiBawaan({ ...opsi, ke: 'melayang' });
        return pulihan;
      },
      simpan(opsi) {
        if (!gudang.simpan(opsi)) return false;
        if (bawaanTersimpan) hapusBawa(opsi.penyimpanan);
        bawaanTersimpan = false;
        return true;
      },
    },
  };
}
