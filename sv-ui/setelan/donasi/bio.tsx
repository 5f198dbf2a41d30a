/*
 * Composes the donation text for a streamer's bio and shows it in a box that can be edited and
 * copied. A hook gathers the game's words, rate and codes, the streamer's own donation actions and
 * the active platforms, and susunTeksBio writes them out at each render, so the text follows the
 * settings. Once the streamer types, the typed text is kept in local state and takes over until
 * the rebuild button drops it.
 */
import { useState } from 'react';
import { jepit } from '../../../sv-game/shared/bersih/saring';
import { Ikon } from '../../icons';
import { pakaiDok } from '../../inti/dokumen/pakai-dok';
import { ambilDefinisiGame } from '../../inti/model-game/definisi';
import { pakaiKeadaan } from '../../inti/toko';
import { Catatan, Kartu, salinTeksDenganPesan } from '../../kit';
import { pakaiSetelanGame } from '../toko';
import { pakaiMinEfekDonasi } from './batas-efek';
import { PLATFORM_DONASI } from './setelan';
import { type DataBio, type KodeBio, kodeDonasiAksi, susunTeksBio, TEKS_TEMPEL_LINK_DONASI } from './teks-bio';

function pakaiDataBio(gameId: string, nama: string, kode: readonly KodeBio[]): DataBio {
  const { data } = pakaiSetelanGame(gameId);
  const actions = pakaiDok('aksi')?.data?.actions ?? [];
  const minRp = pakaiMinEfekDonasi();
  const links = pakaiKeadaan(({ donasi }) => donasi?.links);
  const def = ambilDefinisiGame(gameId);
  // What holds without a game's own settings. The name passed in wins over that of the definition.
  const dasar: DataBio = {
    nama: nama || def?.nama || '',
    kata: [],
    rpKoin: 0,
    minRp,
    kode,
    aksi: kodeDonasiAksi(actions, gameId),
    platform: PLATFORM_DONASI.filter(({ key }) => links?.[key]?.status === 'aktif').map(({ name }) => name),
  };
  // The hooks have all run by here, so leaving early does not change their order between renders.
  if (!def || !data) return dasar;

  const { donasiKata, kataMaju, kataMundur, rpKoin } = data.join;
  const kata = [
    { teks: kataMaju, tim: def.TIM.maju.judul },
    { teks: kataMundur, tim: def.TIM.mundur.judul },
  ];
  // The count is added from 2 up: a kind labelled "Ombak" with n = 5 gives "Ombak ×5", with n = 1
  // just "Ombak". A kind without a label shows as itself.
  const kodeGame = def.kodeDonasiAktif(data).map(({ e: { aksi }, tim, ...isi }) => ({
    ...isi,
    aksi: `${def.AKSI[aksi.kind]?.label ?? aksi.kind}${aksi.n > 1 ? ` ×${aksi.n}` : ''}`,
    n: aksi.n,
    tim: def.TIM[tim].judul,
  }));
  // With the team words off, `kata` stays empty and `rpKoin` 0, so the bio has no line on choosing
  // a team.
  return { ...dasar, ...(donasiKata && { kata, rpKoin }), kode: [...kodeGame, ...kode] };
}

/**
 * Without `gameId` the actions of every scope are listed.
 */
export interface PropsKartuTeksBio {
  gameId?: string;
  nama?: string;
  /** Codes of a game that has no web definition. */
  kode?: readonly KodeBio[];
}

export function KartuTeksBio({ gameId = '', nama = '', kode = [] }: PropsKartuTeksBio) {
  const susunan = susunTeksBio(pakaiDataBio(gameId, nama, kode));
  // null means not edited. An emptied box is "", which `??` keeps, so the composed text does not
  // jump back in while someone clears it.
  const [sendiri, aturSendiri] = useState<string | null>(null);
  const teks = sendiri ?? susunan;
  return (
    <Kartu title="Teks untuk bio" extra="Salin ke bio TikTok / website" class="dn-kartu">
      <Catatan>
        Harga, #kode, dan link donasi tidak tampil di layar live supaya jangkauan live tetap aman. Layar live cukup
        menampilkan nama donatur dan efeknya; cara ikut main lewat donasi ditaruh di bio atau website.
      </Catatan>
      <textarea
        id={`bio-${gameId || 'umum'}`}
        className="input dn-bio"
        aria-label="Teks untuk bio"
        spellCheck={false}
        rows={jepit(teks.split('\n').length + 1, 4, 12)}
        value={teks}
        onChange={({ target }) => aturSendiri(target.value)}
      />
      <div className="jajar">
        <button type="button" className="btn kecil" onClick={() => void salinTeksDenganPesan(teks, 'Teks bio')}>
          <Ikon name="copy" size={14} /> Salin teks
        </button>
        {teks !== susunan && (
          <button type="button" className="btn kecil" onClick={() => aturSendiri(null)}>
            <Ikon name="refresh" size={14} /> Susun ulang
          </button>
        )}
      </div>
      <small className="sk-sub">
        Ganti "{TEKS_TEMPEL_LINK_DONASI}" dengan link Saweria / Trakteer / SociaBuzz milikmu.
      </small>
    </Kartu>
  );
}
