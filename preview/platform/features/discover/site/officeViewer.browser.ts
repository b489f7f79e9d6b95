/** The files within each kind of Office file that contain its text. */
const TEXTS = /^(word\/document|ppt\/slides\/slide\d+|xl\/sharedStrings)\.xml$/;

// A failure at any step, from fetching to unpacking, ends in the one line of apology. Lines are
// set as `textContent`, so markup in a document appears as plain text.
void linesOf(new URLSearchParams(location.search).get('src') ?? '')
  .catch(() => ['抱歉，无法打开此文档'])
  .then((lines) =>
    document.body.append(...lines.map((line) => Object.assign(document.createElement('p'), { textContent: line }))),
  );

async function linesOf(address: string) {
  const answer = await fetch(address);
  const texts = await Promise.all(filesOf(new DataView(await answer.arrayBuffer())));
  // The selector matches local names whatever their prefix: paragraphs in Word and PowerPoint,
  // shared strings in Excel.
  return texts.flatMap((xml) => {
    const paragraphs = new DOMParser().parseFromString(xml, 'text/xml').querySelectorAll('p, si');
    return Array.from(paragraphs, ({ textContent }) => textContent ?? '');
  });
}

/** Reads the text files within an Office file. It is a ZIP file, which has its table of contents at the end. */
function filesOf(zip: DataView<ArrayBuffer>) {
  // The end record has 22 bytes plus an optional comment, so the search runs backwards from the
  // last possible place. In a file that isn't a ZIP it runs below 0, where `getUint32` throws.
  let end = zip.byteLength - 22;
  while (zip.getUint32(end, true) !== 0x06054b50) end--;
  const found: Promise<string>[] = [];
  let entry = zip.getUint32(end + 16, true);
  for (let left = zip.getUint16(end + 10, true); left > 0; left--) {
    const [name = 0, extra = 0, comment = 0] = [28, 30, 32].map((place) => zip.getUint16(entry + place, true));
    if (TEXTS.test(new TextDecoder().decode(new Uint8Array(zip.buffer, entry + 46, name)))) {
      const start = zip.getUint32(entry + 42, true);
      // The local header repeats the name and extra field with lengths of its own, which may
      // differ from those in the table of contents.
      const place = start + 30 + zip.getUint16(start + 26, true) + zip.getUint16(start + 28, true);
      const bytes = new Uint8Array(zip.buffer, place, zip.getUint32(entry + 20, true));
      found.push(unpacked(bytes, zip.getUint16(entry + 10, true) !== 0));
    }
    // 46 fixed bytes, then three parts of variable length.
    entry += 46 + name + extra + comment;
  }
  return found;
}

/**
 * ZIP data has no zlib header, hence 'deflate-raw'.
 */
function unpacked(bytes: Uint8Array<ArrayBuffer>, isPacked: boolean) {
  const packed = new Blob([bytes]).stream();
  return new Response(isPacked ? packed.pipeThrough(new DecompressionStream('deflate-raw')) : packed).text();
}
