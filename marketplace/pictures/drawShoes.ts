/*
 * Draws five kinds of shoe, each as a pair seen from the side, on the 800 x 800 stage. A drawer
 * first makes its random choices, then hands drawPair a function that paints one shoe; drawPair
 * runs it twice, for the muted shoe behind and for the one in front. Within a shoe the parts are
 * painted from back to front, and many paths run under their neighbours, so the order of the calls
 * is part of the drawing.
 */
import type { Canvas } from './Canvas';
import type { DrawnLook } from './drawBags';
import { METALS } from './tones';

/**
 * The paths below are written out with their soles near this height, and drawStill counts on 642
 * as the foot of all shoes. Changing this number alone moves only the shadows.
 */
const FLOOR = 640;

/** Shoes are sold in pairs: the second one stands behind, in the first one's shade. */
function drawPair(canvas: Canvas, look: DrawnLook, drawOne: (look: DrawnLook) => void): void {
  canvas.ground(400, FLOOR + 4, 292, 0.9);
  const { tone } = look;
  // A copy with each tone moved one step darker and little gloss; the caller's look stays as it
  // was. Trim and metal are the same on both shoes.
  const behind = { ...look, gloss: 0.1, tone: { ...tone, light: tone.base, base: tone.dark } };
  // The floor height 640 becomes 640 * 0.93 - 34, about 561, so the second shoe stands some 79
  // higher and a little to the right, which reads as further back.
  canvas.group('transform="translate(78 -34) scale(.93)"', () => {
    drawOne(behind);
  });
  // This shade has to come between the two shoes: it darkens the one behind and lies under the one
  // in front.
  canvas.add(
    `<ellipse cx="440" cy="${FLOOR - 10}" rx="250" ry="26" fill="#21150d" opacity=".2" ${canvas.blur(12)}/>`,
  );
  drawOne(look);
}

/**
 * A `bow` of 0 puts a metal plate on the toe and 1 a bow; other values leave it bare. The sole
 * line takes its colour from the outer look, so it isn't muted on the shoe behind.
 */
function drawPump(canvas: Canvas, look: DrawnLook): void {
  const { random } = canvas;
  const block = random.chance(0.35);
  const bow = random.int(0, 3);
  const sole = random.chance(0.5) ? look.trim : look.tone;
  drawPair(canvas, look, (one) => {
    // The heel comes first because its upper end runs under the upper painted later.
    const heel = block
      ? 'M584 500C594 520 590 590 588 642H652C656 580 656 520 646 462z'
      : 'M594 490C614 506 622 550 626 642H641C644 580 650 520 645 462z';
    canvas.part(heel, { ...one, edge: 9 });
    canvas.add('<path d="M626 637h15v6h-15z" fill="#15100d"/>');
    // The lower edge of the lining is the same curve as the opening in the upper below, run in the
    // other direction. Change both together, or a gap opens between them.
    const inside =
      'M324 516C400 496 536 384 630 318C570 386 506 478 440 520C396 548 350 546 324 516z';
    canvas.part(inside, { tone: look.trim, edge: 14, gloss: 0.1 });
    canvas.add(
      `<path d="M119 632C124 646 140 647 160 647H345C420 642 470 606 520 562L596 498" fill="none" stroke="${sole.dark}" stroke-width="8" stroke-linecap="round"/>`,
    );
    const upper =
      'M118 630C126 604 168 582 216 564C262 546 300 534 324 516C350 546 396 548 440 520C506 478 570 386 630 318C642 314 650 322 650 336C652 380 650 430 643 474C600 490 560 512 510 556C460 600 410 636 340 641L150 641C126 641 116 638 118 630z';
    canvas.part(upper, { ...one, edge: 22 });
    canvas.within(upper, () => {
      // The shine follows the gloss, with 0.4 when none is given: the front shoe then gets 0.2 +
      // 0.4 * 0.5 = 0.4, the one behind with its gloss of 0.1 only 0.25.
      canvas.streak(
        'M160 600C220 572 290 556 330 548',
        one.tone.shine,
        16,
        0.2 + (one.gloss ?? 0.4) * 0.5,
        6,
      );
      canvas.streak(
        'M620 352C630 390 628 430 618 462',
        one.tone.shine,
        14,
        0.18 + (one.gloss ?? 0.4) * 0.4,
        6,
      );
    });
    canvas.stitch('M326 524C352 554 398 556 444 528C510 486 574 396 634 328', one.tone, 5);
    if (bow === 0) {
      canvas.plate('M300 520h36l6 22h-44zM306 525l-3 12h32l-3-12z', look.metal);
    }
    if (bow === 1) {
      canvas.part(
        'M318 528C290 500 262 508 262 526C262 544 292 548 318 532C344 552 372 542 368 524C364 506 336 506 318 528z',
        { ...one, edge: 8 },
      );
    }
  });
}

/**
 * `bit` chooses between a metal bar with two rings and a plain dark slit across the saddle.
 * Everything else is the same for both.
 */
function drawLoafer(canvas: Canvas, look: DrawnLook): void {
  const { random } = canvas;
  const bit = random.chance(0.5);
  drawPair(canvas, look, (one) => {
    canvas.part('M356 432C400 436 560 404 646 398C600 430 470 478 388 470z', {
      tone: look.trim,
      edge: 18,
      gloss: 0.05,
    });
    // The sole keeps fixed browns whatever the colour of the shoe; only the tones not named here
    // still come from it. It reaches up to 600 and the upper down to 608, so the upper hides the
    // join.
    canvas.part(
      'M106 600H678V643H552L544 625C470 619 400 642 330 644H150C118 644 102 622 106 600z',
      {
        tone: { ...one.tone, base: '#2a1d16', light: '#4a372c', dark: '#17100c' },
        edge: 6,
        gloss: 0.3,
      },
    );
    const upper =
      'M110 608C102 570 150 540 214 522C266 506 300 484 328 444C338 430 354 424 364 434C370 450 376 462 390 468C456 476 560 448 634 400C652 392 666 402 668 422C676 480 680 550 674 608z';
    canvas.part(upper, { ...one, edge: 24 });
    canvas.within(upper, () => {
      canvas.streak(
        'M140 566C180 536 230 532 290 506',
        one.tone.shine,
        18,
        0.16 + (one.gloss ?? 0.4) * 0.5,
        7,
      );
      canvas.streak(
        'M470 520C540 508 600 480 640 440',
        one.tone.shine,
        16,
        0.1 + (one.gloss ?? 0.4) * 0.3,
        8,
      );
    });
    canvas.seam('M134 584C140 552 206 540 262 522C310 506 346 480 366 446', one.tone, 2.4);
    canvas.stitch('M134 592C142 560 206 549 264 531C314 514 352 488 370 456', one.tone, 5);
    const saddle = 'M286 608C290 566 278 528 258 506L314 462C348 490 374 548 378 608z';
    // The saddle follows the streaks and seams of the upper so that it covers them where it
    // crosses, and the bar or slit then lies on top of it.
    canvas.part(saddle, { ...one, edge: 10 });
    if (bit) {
      canvas.metal('M262 506L322 462', 9, look.metal);
      // Each circle ends 0.1 beside its start, since an arc that returns to its exact starting
      // point isn't drawn. The inner one turns the other way, which makes it a hole.
      canvas.plate('M268 496a12 12 0 1 0 .1 0zM268 502a6 6 0 1 1-.1 0z', look.metal);
      canvas.plate('M316 452a12 12 0 1 0 .1 0zM316 458a6 6 0 1 1-.1 0z', look.metal);
    } else {
      canvas.add(
        `<path d="M276 502L308 478L316 488L284 512z" fill="${one.tone.deep}" opacity=".85"/>`,
      );
    }
    canvas.stitch('M392 480C460 488 566 458 640 410', one.tone, 5);
    canvas.add(
      '<path d="M106 607H677" stroke="#d9c6a6" stroke-width="1.6" stroke-dasharray="4 3.5" opacity=".55"/>',
    );
  });
}

/**
 * Style 0 gives a field of small holes, 1 a stripe across the side, and any other value a plain
 * side.
 */
function drawSneaker(canvas: Canvas, look: DrawnLook): void {
  const { random } = canvas;
  const style = random.int(0, 2);
  const accent = random.chance(0.6) ? look.trim : look.tone;
  // Laces and sole use these fixed tones rather than those of the look, so they stay equally white
  // on the shoe behind.
  const white = {
    deep: '#6d665e',
    dark: '#c9c2b8',
    base: '#f1ede7',
    light: '#fbf9f5',
    shine: '#ffffff',
    brightness: 0.93,
  };
  drawPair(canvas, look, (one) => {
    // This piece stands up behind the laces. It goes in before the upper, which covers its lower
    // end.
    canvas.part('M318 436L334 362Q350 344 374 360L402 424L366 478z', { ...one, edge: 12 });
    canvas.part('M390 410C460 400 580 384 642 378C600 420 480 446 410 440z', {
      tone: look.trim,
      edge: 18,
      gloss: 0.05,
    });
    const upper =
      'M104 612C96 570 138 546 204 532C262 518 296 478 328 424L350 406C384 436 400 440 430 440C506 440 570 414 622 380C642 368 656 380 660 402C664 480 678 540 674 612z';
    canvas.part(upper, { ...one, edge: 24 });
    // The toe and heel pieces are drawn larger than the shoe and cut to the outline of the upper,
    // so their outer edges needn't follow it exactly.
    canvas.within(upper, () => {
      canvas.part('M90 620C90 540 160 530 196 526C236 540 250 580 246 620z', { ...one, edge: 10 });
      canvas.part('M600 392L670 360V620H636C636 540 626 460 600 392z', {
        ...one,
        tone: accent,
        edge: 10,
      });
      if (style === 0) {
        // Twelve holes in three rows of four, each column 5 higher than the one before to follow
        // the rising side. For i = 7 that is column 3 of row 1, at 508, 527.
        for (let i = 0; i < 12; i += 1) {
          canvas.add(
            `<circle cx="${430 + (i % 4) * 26}" cy="${520 + Math.floor(i / 4) * 22 - (i % 4) * 5}" r="4" fill="${one.tone.deep}" opacity=".55"/>`,
          );
        }
      }
      if (style === 1) {
        canvas.part('M380 560L620 520V548L380 588z', { ...one, tone: accent, edge: 6 });
      }
      canvas.streak('M130 570C170 548 220 544 280 520', one.tone.shine, 16, 0.3, 7);
    });
    const stay =
      'M256 516C296 490 318 452 334 420L354 414C386 440 404 444 430 444C424 490 350 548 286 560C270 548 258 532 256 516z';
    canvas.part(stay, { ...one, edge: 7 });
    canvas.stitch('M264 518C304 492 326 456 340 426M290 552C350 540 410 500 420 468', one.tone, 4);
    // Five laces climb the front in steps of 17 to the right and 21 up, from 276, 518 to 344, 434.
    // They come after the stay, because they lie across it.
    for (let i = 0; i < 5; i += 1) {
      const x = 276 + i * 17;
      const y = 518 - i * 21;
      canvas.tube(
        `M${x} ${y}C${x + 18} ${y - 8} ${x + 34} ${y + 6} ${x + 50} ${y + 16}`,
        8,
        white,
        0.4,
      );
    }
    // The sole is painted after the upper here, and its top edge hides the upper's lower end at
    // 612.
    const sole =
      'M94 596C250 604 520 606 680 590C690 604 688 630 678 640Q674 646 660 646H140C104 646 88 624 94 596z';
    canvas.part(sole, { tone: white, edge: 12, gloss: 0.2 });
    canvas.add(
      '<path d="M98 612C250 618 520 620 684 606" fill="none" stroke="#b9b0a4" stroke-width="1.6" opacity=".8"/>',
    );
    canvas.add(`<path d="M100 638H680" stroke="${accent.dark}" stroke-width="5" opacity=".75"/>`);
  });
}

/**
 * `top` is the height of the shaft's rim, and a smaller number means a taller boot. Rim, gusset,
 * strap and buckle are measured from it and move along, while the foot has fixed coordinates.
 */
function drawBoot(canvas: Canvas, look: DrawnLook): void {
  const { random } = canvas;
  const top = random.int(130, 240);
  const chelsea = random.chance(0.55);
  const heel = random.chance(0.5) ? 'M560 604H660L654 645H574z' : 'M556 604H664V645H560z';
  drawPair(canvas, look, (one) => {
    canvas.part(heel, {
      tone: { ...one.tone, base: '#2a1d16', light: '#4a372c', dark: '#17100c' },
      edge: 6,
    });
    canvas.part('M110 602H664V618H540C470 616 400 642 330 645H150C118 645 104 622 110 602z', {
      tone: { ...one.tone, base: '#2a1d16', light: '#4a372c', dark: '#17100c' },
      edge: 5,
    });
    // The inside of the shaft. The front rim of the upper dips below it, so the back half of the
    // opening stays visible.
    canvas.part(
      `M378 ${top + 2}C430 ${top - 13} 540 ${top - 13} 590 ${top + 2}C540 ${top + 15} 430 ${top + 15} 378 ${top + 2}z`,
      { tone: look.trim, edge: 12, gloss: 0 },
    );
    const upper = `M112 608C104 566 150 540 222 520C300 498 356 462 368 400L378 ${top}C430 ${top + 15} 540 ${top + 15} 590 ${top}C590 ${top + 100} 594 400 626 490C654 550 664 580 662 608z`;
    canvas.part(upper, { ...one, edge: 30 });
    canvas.within(upper, () => {
      canvas.streak(
        `M410 ${top + 30}C408 330 404 420 366 486`,
        one.tone.shine,
        26,
        0.14 + (one.gloss ?? 0.4) * 0.36,
        11,
      );
      canvas.streak(
        'M140 574C180 546 240 538 300 510',
        one.tone.shine,
        17,
        0.16 + (one.gloss ?? 0.4) * 0.5,
        7,
      );
      canvas.streak('M372 470C430 486 500 480 560 456', one.tone.deep, 12, 0.4, 6);
      canvas.streak('M380 500C440 516 500 508 570 490', one.tone.deep, 9, 0.28, 5);
    });
    if (chelsea) {
      const gusset = `M440 ${top + 11}L532 ${top + 11}C524 ${top + 110} 512 ${top + 170} 488 ${top + 226}C462 ${top + 170} 446 ${top + 110} 440 ${top + 11}z`;
      // Base and light are both set to the dark tone, so the elastic looks flat and matt beside
      // the leather.
      canvas.part(gusset, {
        tone: { ...one.tone, base: one.tone.dark, light: one.tone.dark },
        edge: 9,
        gloss: 0,
      });
      canvas.within(gusset, () => {
        // Fifteen ribs, 7 apart from 432 to 530. They are longer than the gusset and are cut to
        // its tapering shape.
        for (let x = 432; x < 532; x += 7) {
          canvas.add(
            `<path d="M${x} ${top}V${top + 230}" stroke="${one.tone.deep}" stroke-width="2.4" opacity=".5"/>`,
          );
        }
      });
      canvas.tube(
        `M590 ${top - 14}C608 ${top + 4} 606 ${top + 24} 592 ${top + 30}`,
        8,
        one.tone,
        0.3,
      );
    } else {
      canvas.part(
        `M373 ${top + 120}C440 ${top + 138} 540 ${top + 136} 592 ${top + 116}L594 ${top + 142}C540 ${top + 162} 440 ${top + 164} 372 ${top + 146}z`,
        { ...one, edge: 6 },
      );
      canvas.plate(`M448 ${top + 126}h40v42h-40zM456 ${top + 134}v26h24v-26z`, look.metal);
      canvas.stitch(`M478 ${top + 16}C482 ${top + 130} 486 420 540 600`, one.tone, 5);
    }
    canvas.add(
      '<path d="M112 608H662" stroke="#d9c6a6" stroke-width="1.6" stroke-dasharray="4 3.5" opacity=".45"/>',
    );
  });
}

/**
 * Two bands cross over the toes or one wide band covers them, and the stones may come with either.
 */
function drawSandal(canvas: Canvas, look: DrawnLook): void {
  const { random } = canvas;
  const crossed = random.chance(0.5);
  const jewel = random.chance(0.4);
  drawPair(canvas, look, (one) => {
    canvas.part('M566 548C580 570 580 610 580 642H644C650 600 654 560 650 512z', {
      ...one,
      edge: 10,
    });
    // The far half of the ankle strap, in darker tones. The near half is painted after the heel
    // piece and shares both end points with this one, so together they close around the ankle.
    canvas.tube(
      'M516 408C514 366 662 362 668 398',
      15,
      { ...one.tone, base: one.tone.dark, light: one.tone.base },
      0.2,
    );
    canvas.part(
      'M120 622C150 598 300 612 400 586C500 560 560 520 650 506C660 512 656 524 650 530C570 552 520 590 430 622C380 642 300 645 160 645C126 645 112 634 120 622z',
      { tone: look.trim, edge: 8, gloss: 0.2 },
    );
    canvas.add(
      `<path d="M124 638C160 648 300 648 390 636C470 616 540 564 648 533" fill="none" stroke="${one.tone.dark}" stroke-width="6"/>`,
    );
    canvas.part('M634 514C646 470 650 430 650 396L676 398C676 440 672 480 654 520z', {
      ...one,
      edge: 8,
    });
    // The blurred copy, moved by 4 and 8, has to precede its band, so that each band throws its
    // shade on the sole and on a band painted earlier.
    const band = (d: string) => {
      canvas.add(
        `<path d="${d}" transform="translate(4 8)" fill="#21150d" opacity=".3" ${canvas.blur(5)}/>`,
      );
      canvas.part(d, { ...one, edge: 11 });
    };
    if (crossed) {
      band(
        'M176 628C170 560 236 508 300 520C350 532 370 570 384 604L352 616C338 580 318 556 288 550C244 544 214 580 214 630z',
      );
      band('M290 630C270 580 214 556 186 560L196 532C250 520 312 560 330 626z');
    } else {
      band(
        'M170 630C162 556 226 506 290 516C342 526 366 572 380 606L322 622C312 590 296 574 272 572C244 570 226 594 230 632z',
      );
    }
    const ankle = 'M516 408C524 444 656 442 668 398';
    canvas.tube(ankle, 17, one.tone, 0.5);
    canvas.plate('M578 422h24v26h-24zM584 428v14h12v-14z', look.metal);
    if (jewel) {
      const metal = METALS[look.metal];
      // Six stones, 24 apart, on a shallow arch: the sine lifts the first by about 6, the fourth
      // by nearly 22 and the last by 10.
      for (let i = 0; i < 6; i += 1) {
        canvas.add(
          `<circle cx="${208 + i * 24}" cy="${556 - Math.sin((i + 0.6) / 2.1) * 22}" r="6" fill="${metal.light}" stroke="${metal.dark}" stroke-width="1.4"/>`,
        );
      }
    }
  });
}

/**
 * drawStill merges these into its table of drawers, so the keys must be names of picture shapes,
 * and each needs an entry in FRAMES there.
 */
export const shoeDrawers = {
  pump: drawPump,
  loafer: drawLoafer,
  sneaker: drawSneaker,
  boot: drawBoot,
  sandal: drawSandal,
};
