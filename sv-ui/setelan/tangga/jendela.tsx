/*
 * Shows the game window page of tangga, with the WIN note, the steps for going live, the readiness
 * list and the gift test panel. All of them work from the stored settings, which may not be there
 * yet: the checklist and the test panel accept that case themselves.
 */
import { formatAngka } from '../../inti/dasar/angka';
import { DEFINISI_TANGGA } from '../../inti/model-game/tangga';
import { gambarGame } from '../aturan/ikat';
import { LATAR_JENDELA_GAME, susunLangkahPasangLive } from '../jendela/umum';
import { BagianJendela } from '../siap';
import { pakaiSetelanGame } from '../toko';
import { kesiapanTangga } from './kesiapan';
import { UjiGiftTangga } from './uji';
import { pakaiVersiTangga } from './versi';

const { foto, fotoAksi } = gambarGame('tangga');

export function JendelaTangga() {
  const { data } = pakaiSetelanGame('tangga');
  pakaiVersiTangga(data);
  // Without settings the target sentence is left out and the rest of the note stays. The checklist
  // is passed as a function because the state of the window comes from the section that calls it.
  return (
    <BagianJendela
      id="tangga"
      layar={LATAR_JENDELA_GAME.tangga}
      winCatatan={`${data ? `Target ${formatAngka(data.aturan.targetWin)}. ` : ''}WIN boleh minus (Tembok 2 jebol = WIN −1).`}
      langkahInfo={susunLangkahPasangLive(
        DEFINISI_TANGGA,
        '',
        'Gift, like, follow & share penonton langsung jadi dorongan NAIK atau TURUN sesuai Aksi game.',
      )}
      kesiapan={(jendela) => kesiapanTangga(data, jendela)}
      gambarSiap={foto('menang')}
      gambarCoba={fotoAksi('naik2')}
    >
      <UjiGiftTangga d={data} />
    </BagianJendela>
  );
}
