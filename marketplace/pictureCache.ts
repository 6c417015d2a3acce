/** Keeps what was made last, up to a number of bytes; what is being made is made only once. */
export class PictureCache {
  private readonly pictures = new Map<string, { made: Promise<Buffer>; bytes: number }>();
  private bytes = 0;

  constructor(private readonly limit: number) {}

  get(key: string, make: () => Promise<Buffer>): Promise<Buffer> {
    const entry = this.pictures.get(key) ?? this.add(key, make());
    // A map keeps the order of insertion: put last, the first entry is the one least used.
    this.pictures.delete(key);
    this.pictures.set(key, entry);
    return entry.made;
  }

  private add(key: string, made: Promise<Buffer>) {
    const entry = { made, bytes: 0 };
    made.then(
      ({ length }) => {
        entry.bytes = length;
        this.bytes += length;
        this.makeRoom();
      },
      () => this.pictures.delete(key),
    );
    return entry;
  }

  private makeRoom() {
    for (const [key, { bytes }] of this.pictures) {
      if (this.bytes <= this.limit) return;
      this.pictures.delete(key);
      this.bytes -= bytes;
    }
  }
}
