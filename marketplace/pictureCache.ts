import { createHash } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';

/**
 * Keeps what was made last in memory, up to a number of bytes, and everything on the disk: a
 * picture takes tenths of a second to make. What is being made is made only once.
 */
export class PictureCache {
  private readonly pictures = new Map<string, { made: Promise<Buffer>; bytes: number }>();
  private bytes = 0;

  constructor(
    private readonly limit: number,
    private readonly directory: string,
  ) {}

  /** `key` tells all that the picture is made from: when it changes, the picture is made anew. */
  get(key: string, make: () => Promise<Buffer>): Promise<Buffer> {
    const id = createHash('sha256').update(key).digest('hex');
    const entry = this.pictures.get(id) ?? this.add(id, this.load(id, make));
    // A map keeps the order of insertion: put last, the first entry is the one least used.
    this.pictures.delete(id);
    this.pictures.set(id, entry);
    return entry.made;
  }

  private async load(id: string, make: () => Promise<Buffer>): Promise<Buffer> {
    const file = join(this.directory, id.slice(0, 2), id);
    const saved = await readFile(file).catch(() => undefined);
    if (saved) {
      return saved;
    }
    const picture = await make();
    // A disk that can't be written to costs time, not pictures. Renamed, a file is always whole.
    const part = `${file}.${process.pid}`;
    void mkdir(dirname(file), { recursive: true })
      .then(() => writeFile(part, picture))
      .then(() => rename(part, file))
      .catch(() => undefined);
    return picture;
  }

  private add(id: string, made: Promise<Buffer>) {
    const entry = { made, bytes: 0 };
    made.then(
      ({ length }) => {
        entry.bytes = length;
        this.bytes += length;
        this.makeRoom();
      },
      () => this.pictures.delete(id),
    );
    return entry;
  }

  private makeRoom() {
    for (const [id, { bytes }] of this.pictures) {
      if (this.bytes <= this.limit) {
        return;
      }
      this.pictures.delete(id);
      this.bytes -= bytes;
    }
  }
}
