import type { KindTim } from '../../../sv-game/shared/aturan/event';
import type { PapanGift } from '../../../sv-game/shared/aturan/papan-gift';
import type { Tim } from '../../../sv-game/shared/tim';
import { samaIsi } from '../../inti/dasar/banding';
import { adaSetelanDonasi } from '../../inti/katalog/game-hp';
import { ambilDefinisiGame, gambarAksiGame, type IdGameWeb, type SetelanDari } from '../../inti/model-game/definisi';
import { KepalaHalaman, TombolYakin } from '../../kit';
import { KartuGratisTim } from '../aturan/gratis-tim';
import { BilahBawaanAdmin } from '../bersama/bawaan-admin';
import { BelumDimuat } from '../bersama/belum-dimuat';
import { KartuNilaiDonasi } from '../donasi/nilai';
import type { PropsGameRute } from '../rute/halaman';
import { pakaiSetelanGame, ubahSetelanGame } from '../toko';
import { cobaAksiGame } from '../toko/coba';
import { EditorPapanGift } from './editor';
import { catatanMenurutKoin, modulTanggaGift, type WarnaPapan } from './logika';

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

export interface PropsHalamanPapanGift<Id extends IdGameWeb> extends Partial<PropsGameRute> {
  id: Id;
  /** Per team the action of each of the ten tiers, or what tells it by coins: then these choose it, not a gift's tier. */
  kind: KindTim | ((harga: readonly number[]) => KindTim);
  /** What a tier does at its price on the board. */
  efek: (aturan: SetelanDari<NoInfer<Id>>['aturan'], tim: Tim, koin: number, kind: string) => string;
  /** In a game whose board's own prices choose the action: that of so many coins. */
  aksiKoin?: (harga: readonly number[], tim: Tim, koin: number) => string;
  warna?: WarnaPapan;
  /** In place of the plain test. */
  onCoba?: (kind: string, koin: number) => void;
}

/** The page "Aksi game" of a game whose whole gift setup is its board. */
export function HalamanPapanGift<Id extends IdGameWeb>(props: PropsHalamanPapanGift<Id>) {
  const { id, game, route, efek, aksiKoin, warna } = props;
  const { onCoba = (aksi, koin) => void cobaAksiGame(id, aksi, 1, '', koin) } = props;
  const def = ambilDefinisiGame<IdGameWeb>(id);
  const { data, error, simpan } = pakaiSetelanGame(id);
  const papan = cleanPapan(data && 'papan' in data ? data.papan : undefined);
  const kindKoin = typeof props.kind === 'function' ? props.kind : undefined;
  const kind = typeof props.kind === 'function' ? props.kind(papan.koin) : props.kind;
  const bergambar = (tim: Tim) =>
    kind[tim].map((aksi) => ({ nama: def.AKSI[aksi].label, gambar: gambarAksiGame(def, aksi) }));
  return (
    <div className="sk-halaman">
      <KepalaPapan id={id} nama={game?.name ?? def.nama} papan={data ? papan : undefined} />
      <BilahBawaanAdmin id={id} />
      {data ? (
        <>
          <EditorPapanGift
            gid={id}
            papan={papan}
            katalog={{ maju: bergambar('maju'), mundur: bergambar('mundur') }}
            namaTim={{ maju: def.TIM.maju.judul, mundur: def.TIM.mundur.judul }}
            efek={(tim, i) => efek(data.aturan, tim, papan.koin[i], kind[tim][i])}
            {...(aksiKoin && {
              aksiKoin: (tim: Tim, koin: number) => def.AKSI[aksiKoin(papan.koin, tim, koin)].label,
            })}
            {...(kindKoin && {
              aksiKoin: (tim: Tim, koin: number) => def.AKSI[kindKoin([koin])[tim][0]].label,
              catatan: catatanMenurutKoin(def),
            })}
            warna={warna}
            simpan={simpan}
            onUbah={(ubah) => ubahPapanGame(ubah, id)}
            onCoba={(tim, i) => onCoba(kind[tim][i], papan.koin[i])}
          />
          <KartuGratisTim id={id} bagian={route?.sub} />
          {adaSetelanDonasi(id) && <KartuNilaiDonasi id={id} bagian={route?.sub} />}
        </>
      ) : (
        <BelumDimuat error={error} apa="aksi game" />
      )}
    </div>
  );
}
