import type { InfoGame } from '../inti/katalog/katalog-game';
import { alamatOverlayGame } from '../inti/overlay';
import { pakaiKeadaan, tampilkanToast } from '../inti/toko';
import { BarisSetelan, Kartu, KepalaHalaman } from '../kit';
import { salinKePapanKlip } from '../kit/papan-klip';

/** Hands out the address of a Roblox game's overlay. It holds a token of the account, so it is never written on the screen. */
export function HalamanOverlay({ game }: { game: InfoGame }) {
  const alamat = pakaiKeadaan((keadaan) => alamatOverlayGame(game.id, keadaan));
  const salin = async () =>
    tampilkanToast((await salinKePapanKlip(alamat)) ? 'Alamat overlay disalin' : 'Alamat overlay belum bisa disalin.');
  return (
    <div className="tumpuk">
      <KepalaHalaman crumb={`${game.name} › Overlay game`} title="Overlay game" />
      <Kartu>
        <BarisSetelan
          title="Alamat overlay"
          note="Tempel sebagai sumber Browser di OBS / TikTok LIVE Studio, di atas jendela Roblox. Jangan bagikan alamat ini."
        >
          <button type="button" className="btn utama" onClick={() => void salin()}>
            Salin alamat
          </button>
        </BarisSetelan>
      </Kartu>
    </div>
  );
}
