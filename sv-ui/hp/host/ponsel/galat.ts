/** A failed call of the phone host. */
export class GalatPonsel extends Error {
  override name = 'GalatPonsel';
  readonly kode: string;
  /** The same as `kode`, under the name that errors of the service have. */
  readonly code: string;

  constructor(kode: string, pesan?: unknown) {
    super(typeof pesan === 'string' && pesan ? pesan : kode);
    this.kode = kode;
    this.code = kode;
  }
}
