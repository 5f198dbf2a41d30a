import type { ReactNode } from 'react';
import type { KindTim } from '../../../sv-game/shared/aturan/event';
import type { LabelTingkat, PapanGift } from '../../../sv-game/shared/aturan/papan-gift';
import type { Tim } from '../../../sv-game/shared/tim';
import { samaIsi } from '../../inti/dasar/banding';
import type { InfoGame } from '../../inti/katalog/katalog-game';
import { ambilDefinisiGame, gambarAksiGame, type IdGameWeb, type SetelanDari } from '../../inti/model-game/definisi';
import { KepalaHalaman, TombolYakin } from '../../kit';
import { BilahBawaanAdmin } from '../bersama/bawaan-admin';
import { BelumDimuat } from '../bersama/belum-dimuat';
import { pakaiSetelanGame, ubahSetelanGame } from '../toko';
import { cobaAksiGame } from '../toko/coba';
import { EditorPapanGift } from './editor';
import { modulTanggaGift, type WarnaPapan } from './logika';

const { cleanPapan } = modulTanggaGift;

export const ubahPapanGame = (ubah: (papan: PapanGift) => PapanGift, id: string): void =>
  ubahSetelanGame((dokumen) => ({ ...dokumen, papan: ubah(cleanPapan(dokumen.papan)) }), id);

interface PropsKepalaPapan {
  id: string;
  nama: string;
  sub?: string;
  /** Missing while the settings load. */
  papan: PapanGift | undefined;
  bawaan?: PapanGift;
}

/** The head of a page with a gift board. It offers the default board while the stored one differs. */
export function KepalaPapan({ id, nama, sub, papan, bawaan = cleanPapan() }: PropsKepalaPapan) {
  return (
    <KepalaHalaman
      crumb={`${nama} › Permainan › Aksi game`}
      title="Aksi game"
      sub={sub ?? 'Tangga gift 10 tingkat. Berlaku langsung, juga saat live.'}
    >
      {papan && !samaIsi(papan, bawaan) && (
        <TombolYakin
          class="btn kecil"
          confirmText="Klik lagi: papan kembali ke bawaan"
          onConfirm={() => ubahPapanGame(() => bawaan, id)}
        >
          Kembalikan papan ke bawaan
        </TombolYakin>
      )}
    </KepalaHalaman>
  );
}

export interface PropsHalamanPapanGift<Id extends IdGameWeb> {
  id: Id;
  game?: InfoGame;
  /** Per team the action of each of the ten tiers. */
  kind: KindTim;
  /** What a tier does at its price on the board. */
  efek: (aturan: SetelanDari<NoInfer<Id>>['aturan'], tim: Tim, koin: number, kind: string) => string;
  warna?: WarnaPapan;
  sub?: string;
  /** In place of the team titles, labels and pictures of the game's definition, and of the plain test. */
  namaTim?: Record<Tim, string>;
  katalog?: Record<Tim, readonly LabelTingkat[]>;
  onCoba?: (kind: string, koin: number) => void;
  /** Stands under the board. */
  children?: ReactNode;
}

/** The page "Aksi game" of a game whose whole gift setup is its board. */
export function HalamanPapanGift<Id extends IdGameWeb>(props: PropsHalamanPapanGift<Id>) {
  const { id, game, kind, efek, warna, sub, namaTim, katalog, children } = props;
  const { onCoba = (aksi, koin) => void cobaAksiGame(id, aksi, 1, '', koin) } = props;
  const def = ambilDefinisiGame<IdGameWeb>(id);
  const { data, error, simpan } = pakaiSetelanGame(id);
  const papan = cleanPapan(data && 'papan' in data ? data.papan : undefined);
  const bergambar = (tim: Tim) =>
    kind[tim].map((aksi) => ({ nama: def.AKSI[aksi].label, gambar: gambarAksiGame(def, aksi) }));
  return (
    <div className="sk-halaman">
      <KepalaPapan id={id} nama={game?.name ?? def.nama} sub={sub} papan={data ? papan : undefined} />
      <BilahBawaanAdmin id={id} />
      {data ? (
        <>
          <EditorPapanGift
            gid={id}
            papan={papan}
            katalog={katalog ?? { maju: bergambar('maju'), mundur: bergambar('mundur') }}
            namaTim={namaTim ?? { maju: def.TIM.maju.judul, mundur: def.TIM.mundur.judul }}
            efek={(tim, i) => efek(data.aturan, tim, papan.koin[i], kind[tim][i])}
            warna={warna}
            simpan={simpan}
            onUbah={(ubah) => ubahPapanGame(ubah, id)}
            onCoba={(tim, i) => onCoba(kind[tim][i], papan.koin[i])}
          />
          {children}
        </>
      ) : (
        <BelumDimuat error={error} apa="aksi game" />
      )}
    </div>
  );
}
