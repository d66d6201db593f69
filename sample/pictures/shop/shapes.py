"""Clubs, balls and logos as pieces of SVG. A head is drawn in a square of 400, with its heel at (300, 230)."""
import itertools
import math

from looks import INK, darker, is_light, lighter

ids = itertools.count()


def gradient(*stops, to=(0, 1)):
    """Returns the definition and a reference to it."""
    name = f"g{next(ids)}"
    body = "".join(f'<stop offset="{offset}" stop-color="{colour}"/>' for offset, colour in stops)
    return f'<linearGradient id="{name}" x2="{to[0]}" y2="{to[1]}">{body}</linearGradient>', f"url(#{name})"


def filled(path, paint, more=""):
    return f'{paint[0]}<path d="{path}" fill="{paint[1]}" {more}/>'


def polished(colour, to=(0.35, 1)):
    return gradient((0, lighter(colour, .85)), (.3, lighter(colour, .25)), (.52, darker(colour, .3)),
                    (.6, lighter(colour, .35)), (1, darker(colour, .45)), to=to)


def lacquered(colour):
    return gradient((0, lighter(colour, .3)), (.45, colour), (1, darker(colour, .55)), to=(.2, 1))


def inside(path, content):
    name = f"c{next(ids)}"
    return f'<clipPath id="{name}"><path d="{path}"/></clipPath><g clip-path="url(#{name})">{content}</g>'


def placed(content, x, y, scale=1, turn=0):
    return f'<g transform="translate({x} {y}) rotate({turn}) scale({scale})">{content}</g>'


def line(path, colour, width, opacity=1):
    return (f'<path d="{path}" fill="none" stroke="{colour}" stroke-width="{width}" stroke-opacity="{opacity}" '
            'stroke-linecap="round" stroke-linejoin="round"/>')


def text(words, x, y, size, colour, font="Sora", anchor="middle", style="normal"):
    return (f'<text x="{x}" y="{y}" font-family="{font}" font-size="{size}" font-weight="700" font-style="{style}" '
            f'text-anchor="{anchor}" fill="{colour}">{words}</text>')


def mark(brand, x, y, size, colour):
    return placed(f'<path d="{brand.mark}" fill="{colour}" fill-rule="evenodd"/>', x - size / 2, y - size / 2, size / 100)


def shadow(x, y, width, height=12):
    name = f"s{next(ids)}"
    return (f'<radialGradient id="{name}"><stop stop-color="#041822" stop-opacity=".45"/><stop offset="1" '
            f'stop-color="#041822" stop-opacity="0"/></radialGradient>'
            f'<ellipse cx="{x}" cy="{y}" rx="{width}" ry="{height}" fill="url(#{name})"/>')


PATTERNS = {
    "band": "M0 228Q150 196 330 250V268Q150 214 0 246Z",
    "stripes": "M70 130H96L36 360H10ZM108 130H122L62 360H48ZM134 130H140L80 360H74Z",
    "waves": "M0 236Q70 180 160 212T330 214V230Q240 262 156 226T0 252ZM0 216Q70 160 160 192T330 194V199Q240 231 158 197T0 222Z",
    "peaks": "M0 262L70 196L104 226L156 176L214 232L246 208L330 262V276L246 224L212 248L156 192L104 242L70 212L0 278Z",
    "arrow": "M20 196L130 238L20 300L20 280L92 240L20 212ZM84 180L190 236L84 310V298L172 237L84 190Z",
}


def shaft(look, length):
    """The shaft rises from the heel. A long one ends in a grip."""
    steel = gradient((0, darker(look.metal, .5)), (.35, lighter(look.metal, .9)), (1, darker(look.metal, .55)), to=(1, 0))
    rubber = gradient((0, "#10181D"), (.35, "#4A5860"), (1, "#0A1014"), to=(1, 0))
    drawn = filled(f"M-7 0L-9 -{length}H9L7 0Z", steel)
    drawn += filled("M-15 34L-11 -50H11L16 26Q0 44 -15 34Z", steel) + filled("M-11 -50L-8.5 -88H8.5L11 -50Z", rubber)
    drawn += f'<path d="M-11 -57H11V-52H-11ZM-8 -150H8V-132H-8ZM-8 -126H8V-121H-8Z" fill="{look.accent}"/>'
    if length > 800:
        drawn += filled(f"M-16 -{length - 330}L-24 -{length}Q0 -{length + 16} 24 -{length}L16 -{length - 330}Z", rubber)
        drawn += f'<path d="M-23 -{length - 20}H23V-{length - 44}H-23Z" fill="{look.accent}"/>'
    return placed(drawn, 300, 230, turn=17)


def wood(look, brand, name, height):
    """`height` is 1 for a driver, and less for the flatter heads."""
    crown = "M26 246C24 178 96 140 176 146C236 150 276 186 306 214C322 236 312 290 270 318C210 356 96 352 50 308C34 292 27 270 26 246Z"
    face = "M44 262C90 226 220 226 296 252C298 278 286 300 262 314C206 344 104 342 62 304C50 292 44 278 44 262Z"
    grooves = "".join(line(f"M{left} {y}H126M206 {y}H{right}", INK, 2.5, .55)
                      for y, left, right in ((262, 70, 274), (278, 68, 274), (294, 80, 262), (310, 100, 240)))
    drawn = filled(crown, lacquered(look.body), f'stroke="{lighter(look.body, .25)}" stroke-width="2"')
    drawn += inside(crown, placed(f'<path d="{PATTERNS[look.pattern]}" fill="{look.accent}"/>', 0, -34) +
                    '<path d="M44 222C62 166 140 146 210 164C150 160 84 178 44 222Z" fill="#fff" fill-opacity=".55"/>')
    drawn += filled(face, gradient((0, lighter(look.metal, .7)), (.5, look.metal), (1, darker(look.metal, .45))),
                    f'stroke="{darker(look.body, .6)}" stroke-width="3"') + grooves
    on_metal = INK if is_light(look.metal) else "#FFFFFF"
    drawn += mark(brand, 166, 272, 40, on_metal) + text(name.upper(), 166, 316, 14, on_metal)
    width = .55 + .45 * height
    return f'<g transform="translate(300 236) scale({width} {height}) translate(-300 -236)">{drawn}</g>'


def iron(look, brand, name):
    blade = "M34 196C36 158 62 142 96 152L282 236L306 226C314 262 300 306 268 322C200 342 110 338 66 318C40 296 32 240 34 196Z"
    cavity = "M62 204C62 182 76 174 98 182L262 256C270 272 262 290 246 294C190 304 120 302 86 290C68 272 62 236 62 204Z"
    on_body = INK if is_light(look.body) else "#FFFFFF"
    return (filled(blade, polished(look.metal), f'stroke="{darker(look.metal, .55)}" stroke-width="2"') +
            filled(cavity, lacquered(look.body), f'stroke="{darker(look.metal, .6)}" stroke-width="4"') +
            inside(cavity, line("M60 268Q170 300 274 274", look.accent, 14)) + mark(brand, 94, 220, 36, on_body) +
            placed(text(name.upper(), 0, 0, 18, on_body), 166, 260, turn=10) + line("M46 196C48 166 68 154 94 163L270 242", "#fff", 3, .8))


def wedge(look, brand, name, loft):
    blade = "M30 190C34 130 76 104 122 128C180 160 236 208 282 236L306 226C314 266 298 308 264 324C200 346 112 342 68 316C38 290 27 236 30 190Z"
    grooves = "".join(line(f"M96 {y}H{min(262, 96 + (y - 130) * 1.25)}", INK, 3, .6) + line(f"M96 {y + 3}H{min(262, 96 + (y - 130) * 1.25)}", "#fff", 1.2, .5)
                      for y in range(170, 290, 14))
    on_metal = INK if is_light(look.metal) else "#FFFFFF"
    satin = gradient((0, lighter(look.metal, .7)), (.55, look.metal), (1, darker(look.metal, .35)), to=(.6, 1))
    return (filled(blade, satin, f'stroke="{darker(look.metal, .55)}" stroke-width="2"') + grooves +
            inside(blade, filled("M20 280Q160 316 320 284V360H20Z", polished(look.metal)) + line("M20 280Q160 316 320 284", look.accent, 7)) +
            mark(brand, 64, 190, 32, look.accent) + text(f"{loft}°", 64, 246, 26, on_metal) + text(name.upper(), 170, 326, 16, on_metal) +
            line("M40 180C46 136 80 118 116 136", "#fff", 3, .8))


def putter(look, brand, name, is_mallet):
    face = "M36 268H296Q310 268 310 282V308Q310 326 290 328Q170 338 54 328Q30 326 28 304V278Q28 268 36 268Z"
    back = ("M32 272C40 196 96 164 176 164C250 164 296 204 306 272Z" if is_mallet else
            "M32 272L52 226H108L118 244H216L226 226H286L306 272Z")
    sights = "M168 172V262M146 184V262M190 184V262" if is_mallet else "M168 248V264"
    drawn = filled(back, lacquered(look.body) if is_mallet else polished(look.metal), f'stroke="{darker(look.metal, .4)}" stroke-width="2"')
    if is_mallet:
        drawn += "".join(f'<ellipse cx="{x}" cy="232" rx="22" ry="14" fill="{look.metal}" stroke="{INK}" stroke-width="3"/>' for x in (92, 244))
    drawn += line(sights, look.accent, 6) + filled(face, polished(look.metal, (0, 1)), f'stroke="{darker(look.metal, .55)}" stroke-width="2"')
    drawn += filled("M96 280H244V316H96Z", lacquered(look.body)) + mark(brand, 62, 298, 30, INK if is_light(look.metal) else "#fff")
    return drawn + text(name.upper(), 170, 305, 19, INK if is_light(look.body) else look.accent)


def ball(colour, brand, name):
    """Around the origin, with a radius of 100."""
    shade, count = f"b{next(ids)}", 380
    drawn = (f'<radialGradient id="{shade}" cx=".36" cy=".3" r=".8"><stop stop-color="{lighter(colour, .75)}"/>'
             f'<stop offset=".5" stop-color="{colour}"/><stop offset=".92" stop-color="{darker(colour, .42)}"/></radialGradient>'
             f'<circle r="100" fill="url(#{shade})"/>')
    hollow = gradient((0, darker(colour, .4)), (1, "#FFFFFF"), to=(.6, 1))
    drawn += hollow[0]
    for index in range(count):  # evenly over the sphere, as the seeds of a sunflower lie
        y = 1 - (2 * index + 1) / count
        x, z = (math.sqrt(1 - y * y) * f(index * 2.399963) for f in (math.cos, math.sin))
        if z > .12:
            outward = math.degrees(math.atan2(y, x))
            rim = " ".join(f"{99 * x + 7.6 * (z * c * math.cos(math.radians(outward)) - s * math.sin(math.radians(outward))):.1f},"
                           f"{99 * y + 7.6 * (z * c * math.sin(math.radians(outward)) + s * math.cos(math.radians(outward))):.1f}"
                           for c, s in ((math.cos(step * math.pi / 8), math.sin(step * math.pi / 8)) for step in range(16)))
            drawn += f'<polygon points="{rim}" fill="{hollow[1]}" fill-opacity=".33"/>'
    print_colour = brand.colour if is_light(colour) else INK
    return drawn + mark(brand, 0, -26, 40, print_colour) + text(name, 0, 24, min(30, 230 / len(name)), INK, brand.font) + line("M-34 42Q0 47 34 42", print_colour, 4)


def logo(brand):
    """About in the middle of a field of 330 by 108."""
    letter = .7 if brand.name.isupper() else .58  # its width, in the font's size
    size = min(64, 228 / len(brand.name) / letter)
    left = (240 - size * letter * len(brand.name)) / 2
    return placed(mark(brand, 40, 54, 72, brand.colour) + text(brand.name, 84, 54 + size * .35, size, brand.colour, brand.font, "start"), left, 0)


def edged(content):
    """A light edge keeps dark colours readable on a dark background."""
    name = f"e{next(ids)}"
    return (f'<filter id="{name}"><feMorphology in="SourceAlpha" operator="dilate" radius="4"/><feGaussianBlur stdDeviation="1"/>'
            '<feColorMatrix values="0 0 0 0 .95 0 0 0 0 .97 0 0 0 0 .96 0 0 0 1.6 0"/><feMerge><feMergeNode/>'
            f'<feMergeNode in="SourceGraphic"/></feMerge></filter><g filter="url(#{name})">{content}</g>')
