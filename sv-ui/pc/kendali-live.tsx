/*
 * Draws the desktop page's top bar: the state of the live, warnings beside it, and the button that
 * starts or ends a live. A start passes the shown game's id to `mulaiSesiLive`. While the store
 * holds a `channelAsk`, a dialog asks whether the channel is right, and a yes starts again with
 * the options kept in that question plus `channelOk: true`. The parts meet through the store; the
 * handle alone is passed down.
 */
import { useEffect, useState } from 'react';
import { sediakanSuara } from '../../sv-game/shared/suara/pinjaman';
import { Ikon } from '../icons';
import type { InfoGame } from '../inti/katalog/katalog-game';
import { buatRuteHp } from '../inti/rute';
import { pakaiKeadaan, ubahKeadaan } from '../inti/toko';
import { pakaiMuatData } from '../inti/toko/muat-data';
import { Modal, TombolYakin } from '../kit';
import { pakaiTerputus } from '../kit/kait';
import { muatDaftarSesi } from '../sambungan/live/riwayat';
import { akhiriSesiLive, mulaiSesiLive } from '../sambungan/live/sesi';
import { ALAMAT_CHANNEL, bisaMulaiLive } from './tujuan';

function TanyaChannel({ handle }: { handle: string }) {
  // The store is read before the early return because React needs the same hooks in the same order
  // on each render.
  const tanya = pakaiKeadaan(({ channelAsk }) => channelAsk);
  if (!tanya) return null;
  const tutup = () => ubahKeadaan({ channelAsk: null });
  const mulai = () => {
    // The question is cleared before the new start. Cleared afterwards, it could wipe a question
    // that this very start has put into the store.
    tutup();
    void mulaiSesiLive(tanya.game, { ...tanya.opsi, channelOk: true });
  };
  const kaki = (
    <>
      <a className="btn" href={ALAMAT_CHANNEL} onClick={tutup}>
        Ganti channel
      </a>
      <button type="button" className="btn utama" onClick={mulai}>
        Ya, mulai
      </button>
    </>
  );
  return (
    <Modal title="Live di channel ini?" width={420} onClose={tutup} footer={kaki}>
      Gift, like dan komentar dibaca dari live <b>@{handle}</b>.
    </Modal>
  );
}

/** Opens the history at its newest report, on whatever device that live was ended. */
function TautanRiwayat() {
  const { data } = pakaiMuatData(() => muatDaftarSesi());
  // The first ended row counts as the newest, so this relies on the list coming newest first. A
  // live that still runs is skipped. Until the list has loaded, or when none has ended, the link
  // goes to the history without an id.
  const terakhir = data?.find(({ status }) => status === 'ended');
  return (
    <a className="btn" href={`./hp.html${buatRuteHp('riwayat', terakhir?.id)}`} target="_blank" rel="noreferrer">
      Riwayat live
    </a>
  );
}

/** Starts a live of the shown game, and ends the one that runs. */
export function KendaliLive({ game, daftar }: { game?: InfoGame; daftar: readonly InfoGame[] }) {
  const terputus = pakaiTerputus();
  const [tanpaSuara, aturTanpaSuara] = useState(false);
  useEffect(() => sediakanSuara(aturTanpaSuara), []);
  const { on, id, starting, handle, diJendela } = pakaiKeadaan(({ session, live, starting, me, jendelaGame }) => ({
    on: session !== null,
    id: live.game,
    starting,
    handle: me?.tiktok?.handle ?? '',
    diJendela: jendelaGame?.terbuka ? jendelaGame.game : undefined,
  }));
  // Gives undefined for an id that is not in `daftar`. A closed window has no game, so it finds no
  // name and `gameLain` raises no warning.
  const nama = (game?: string) => daftar.find((satu) => satu.id === game)?.name;
  // The viewers' gifts go to the live's game, and to no other that the window may show.
  const gameLain = on && diJendela !== id ? nama(diJendela) : undefined;
  return (
    <header className="pc-atas">
      <p role="status">
        <span className={`pc-pil ${on ? 'nada-live' : 'nada-netral'}`}>{on ? 'LIVE' : 'Belum live'}</span>
        {terputus && <span className="pc-pil nada-awas">Server tidak menjawab, menyambung ulang…</span>}
        <b>{on ? nama(id) : game?.name}</b>
        {handle && <span className="redup">@{handle}</span>}
        {tanpaSuara && <span className="pc-pil nada-awas">Suara game mati: klik sekali di halaman ini</span>}
        {gameLain && <span className="pc-pil nada-awas">Jendela game berisi {gameLain}: gift live tidak masuk</span>}
      </p>
      {on ? (
        <TombolYakin class="btn bahaya" confirmText="Klik lagi: akhiri live" onConfirm={() => void akhiriSesiLive()}>
          <Ikon name="stop" size={18} />
          Akhiri live
        </TombolYakin>
      ) : (
        <div className="jajar">
          <TautanRiwayat />
          {game && bisaMulaiLive(game) && (
            <button type="button" className="btn utama" disabled={starting} onClick={() => void mulaiSesiLive(game.id)}>
              <Ikon name="live" size={18} />
              Mulai Live
            </button>
          )}
        </div>
      )}
      <TanyaChannel handle={handle} />
    </header>
  );
}
