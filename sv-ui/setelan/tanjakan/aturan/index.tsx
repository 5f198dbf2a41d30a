/*
 * Puts together the page with the window preview and the rules of play. The page component fetches
 * the saved settings and the current view version, then hands both to `Isi`, together with the
 * texts and pictures of that version. `Isi` passes the same props on to each section, so they all
 * describe one document and one view.
 */
import { modeHp } from '../../../host/info-hp';
import { formatAngka } from '../../../inti/dasar/angka';
import { DEFINISI_TANJAKAN } from '../../../inti/model-game/tanjakan';
import { KepalaHalaman } from '../../../kit';
import { BelumDimuat } from '../../bersama/belum-dimuat';
import { PanelJendelaGame } from '../../jendela/panel';
import { susunLangkahPasangLive } from '../../jendela/umum';
import type { PropsGame } from '../../rute/halaman';
import { pakaiSetelanGame } from '../../toko';
import { KartuKetMode } from '../ket-mode';
import { ambilTampilanTanjakan } from '../tampilan';
import { pakaiVersiTampilan } from '../versi';
import type { PropsBagian } from './bersama';
import { BagianGratis, BagianKecepatan, BagianKekuatan } from './dorongan';
import { BagianAdu, BagianLain, BagianLintasan, BagianMenang } from './ronde';
import { BagianKendaraan, BagianMobil, BagianZona, PilihTampilanTanjakan } from './rupa';

/**
 * Mounted only once the settings have loaded, so the sections can read `dokumen.aturan` without
 * checking for it. The order of the elements is the order on the page.
 */
function Isi(props: PropsBagian) {
  // A target of 0 means no target, so the note then reads "tidak ada" and not "0".
  const { targetWin } = props.dokumen.aturan;
  return (
    <>
      <KartuKetMode halaman="jendela" />
      <PanelJendelaGame
        gid="tanjakan"
        bagian="jendela"
        layar={props.tampilan.layar}
        winGambar={props.tampilan.win}
        winCatatan={`Target ${targetWin ? formatAngka(targetWin) : 'tidak ada'}.`}
        langkahInfo={susunLangkahPasangLive(DEFINISI_TANJAKAN, 'Menyetir mobil: → gas, ← rem / mundur.')}
      />
      <PilihTampilanTanjakan {...props} />
      <BagianMobil {...props} />
      <BagianMenang {...props} />
      <BagianLintasan {...props} />
      <BagianGratis {...props} />
      <BagianZona {...props} />
      <BagianKekuatan {...props} />
      <BagianKendaraan {...props} />
      <BagianKecepatan {...props} />
      <BagianAdu {...props} />
      <BagianLain {...props} />
    </>
  );
}

export function HalamanJendelaAturanTanjakan({ game }: PropsGame) {
  const { data, error } = pakaiSetelanGame('tanjakan');
  // `versi` and `tampilan` both come from this one value, so a section can't mix the pictures of
  // one version with the wording of another.
  const versi = pakaiVersiTampilan();
  return (
    <div className="sk-halaman" data-uji="aturan-bergambar">
      <KepalaHalaman
        crumb={`${game.name} › Permainan`}
        title="Jendela & aturan"
        sub={`${modeHp ? 'Atur' : 'Buka game lalu atur'} cara mainnya. Berlaku langsung, juga saat live.`}
      />
      {data ? (
        <Isi dokumen={data} versi={versi} tampilan={ambilTampilanTanjakan(versi)} />
      ) : (
        <BelumDimuat error={error} apa="aturan main" />
      )}
    </div>
  );
}
