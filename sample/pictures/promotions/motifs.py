"""Pictures of prizes, each in a square of 256."""
from math import cos, radians, sin

from looks import darker, lighter
from shapes import filled, gradient, line, placed, shadow, text

GOLD, RED, AZURE, GREEN, INK = "#F4B938", "#C93A48", "#47A3D8", "#2FAE6B", "#041822"


def shape(element, colour, more=""):
    paint = gradient((0, lighter(colour, .2)), (1, darker(colour, .2)))
    return f'{paint[0]}<{element} fill="{paint[1]}" {more}/>'


def star(x, y, size, colour, points=5, inner=.45):
    corners = [(size * (inner if i % 2 else 1), radians(i * 180 / points)) for i in range(points * 2)]
    return '<polygon points="' + " ".join(f"{x + r * sin(a):.1f},{y - r * cos(a):.1f}" for r, a in corners) + f'" fill="{colour}"/>'


def glint(x, y, size):
    return star(x, y, size, "#fff", 4, .22)


def rays(x, y, colour, opacity, count=14, length=1200):
    def tip(angle):
        return f"{x + length * cos(radians(angle)):.0f} {y + length * sin(radians(angle)):.0f}"
    step = 360 / count
    wedges = "".join(f"M{x} {y}L{tip(i * step)}L{tip((i + .5) * step)}Z" for i in range(count))
    return f'<path d="{wedges}" fill="{colour}" fill-opacity="{opacity}"/>'


def stack(x, y, count):
    def flat(top):
        return (f'<path d="M{x - 50} {top}v15a50 19 0 0 0 100 0v-15Z" fill="{darker(GOLD, .3)}"/>'
                + shape(f'ellipse cx="{x}" cy="{top}" rx="50" ry="19"', GOLD)
                + f'<ellipse cx="{x}" cy="{top}" rx="36" ry="12" fill="none" stroke="{darker(GOLD, .2)}" stroke-width="3"/>')
    return "".join(flat(y - 19 * i) for i in range(count))


def coin(x, y, r):
    return (f'<circle cx="{x + 6}" cy="{y + 3}" r="{r}" fill="{darker(GOLD, .38)}"/>' + shape(f'circle cx="{x}" cy="{y}" r="{r}"', GOLD)
            + f'<circle cx="{x}" cy="{y}" r="{r * .76}" fill="none" stroke="{darker(GOLD, .22)}" stroke-width="4"/>'
            + star(x, y + 2, r * .54, darker(GOLD, .22)))


def coins():
    return shadow(128, 222, 120) + stack(160, 160, 6) + stack(66, 180, 4) + coin(160, 174, 52) + glint(66, 62, 20)


def gem(x, y, scale, turn=0):
    facets = [("M-50-45H50L85 0 0 95-85 0Z", AZURE), ("M-50-45-30 0H-85Z", lighter(AZURE, .35)), ("M-50-45H0L-30 0Z", lighter(AZURE, .7)),
              ("M0-45 30 0H-30Z", lighter(AZURE, .45)), ("M0-45H50L30 0Z", lighter(AZURE, .2)), ("M-85 0H-30L0 95Z", darker(AZURE, .15)),
              ("M30 0H85L0 95Z", darker(AZURE, .4))]
    return placed("".join(f'<path d="{path}" fill="{colour}"/>' for path, colour in facets), x, y, scale, turn)


def credits():
    return shadow(128, 224, 110) + gem(52, 176, .5, -22) + gem(206, 178, .48, 20) + gem(128, 108, 1.15) + glint(186, 56, 24)


def spins():
    def slice_of(i, colour):
        a, b = radians(i * 45 + 22.5), radians(i * 45 + 67.5)
        return f'<path d="M128 134L{128 + 88 * cos(a):.1f} {134 + 88 * sin(a):.1f}A88 88 0 0 1 {128 + 88 * cos(b):.1f} {134 + 88 * sin(b):.1f}Z" fill="{colour}"/>'
    lamps = "".join(f'<circle cx="{128 + 97 * cos(radians(a)):.1f}" cy="{134 + 97 * sin(radians(a)):.1f}" r="4.5" fill="#fff"/>' for a in range(0, 360, 30))
    return (shape('circle cx="128" cy="134" r="106"', GOLD) + lamps
            + "".join(slice_of(i, colour) for i, colour in enumerate([RED, "#F3F7F6", AZURE, "#F3F7F6"] * 2))
            + shape('circle cx="128" cy="134" r="22"', GOLD) + f'<path d="M108 14h40l-20 46Z" fill="{RED}" stroke="#fff" stroke-width="5" stroke-linejoin="round"/>')


def scratchers():
    def card(colour, isOpen):
        cells = "".join(f'<rect x="{-78 + i * 54}" y="-14" width="48" height="56" rx="8" fill="{"#fff" if isOpen and i < 2 else "#B9C8CA"}"/>'
                        + (star(-54 + i * 54, 15, 20, GOLD) if isOpen and i < 2 else text("?", -54 + i * 54, 26, 34, "#7C929B")) for i in range(3))
        return shape('rect x="-96" y="-62" width="192" height="124" rx="16"', colour, 'stroke="#fff" stroke-width="4"') + line("M-70-37H20", "#fff", 10, .8) + cells
    return shadow(128, 226, 110) + placed(card("#7957A3", False), 138, 96, .95, 12) + placed(card(GREEN, True), 122, 148, 1, -9)


def gift(colour=RED):
    bow = "M128 84C96 20 46 44 68 72C78 84 104 84 128 84C152 84 178 84 188 72C210 44 160 20 128 84Z"
    return (shadow(128, 226, 110) + shape('rect x="50" y="116" width="156" height="108" rx="10"', darker(colour, .12))
            + shape('rect x="38" y="84" width="180" height="44" rx="10"', colour) + shape('rect x="110" y="84" width="36" height="140"', GOLD)
            + line(bow, GOLD, 13) + glint(216, 54, 18))


def pack():
    shirt = "M104 96 72 114 84 140 98 134V186H158V134L172 140 184 114 152 96Q128 116 104 96Z"
    crimp = "".join(f"l7-8l7 8" for _ in range(10))
    body = filled(f"M58 34{crimp}V222{crimp.replace('l7-8l7 8', 'l-7 8l-7-8')}Z", gradient((0, lighter(GOLD, .5)), (.5, GOLD), (1, darker(GOLD, .35)), to=(1, 1)))
    return shadow(128, 236, 90) + placed(body + line("M62 54H194M62 204H194", darker(GOLD, .35), 4) + f'<path d="{shirt}" fill="#fff" transform="translate(0 -10)"/>', 22, -14, 1, 8) + glint(60, 52, 20)


def experience():
    def chevron(y, colour):
        return f'<path d="M128 {y}L176 {y + 34}V{y + 62}L128 {y + 28}L80 {y + 62}V{y + 34}Z" fill="{colour}"/>'
    shield = "M128 22L222 54V128Q222 196 128 236Q34 196 34 128V54Z"
    return (shadow(128, 238, 90) + filled(shield, gradient((0, lighter(AZURE, .45)), (.5, AZURE), (1, darker(AZURE, .45)), to=(.5, 1)), f'stroke="{lighter(AZURE, .7)}" stroke-width="7" stroke-linejoin="round"')
            + chevron(70, "#fff") + chevron(120, GOLD) + glint(204, 50, 20))


def ticket(colour):
    body = "M30 84H226V112A18 18 0 0 0 226 148V176H30V148A18 18 0 0 0 30 112Z"
    return (shadow(128, 222, 104) + placed(filled(body, gradient((0, lighter(colour, .3)), (1, darker(colour, .3))), 'stroke="#fff" stroke-width="5" stroke-linejoin="round"')
            + line("M178 94V166", "#fff", 5, .7) + star(104, 132, 34, "#fff"), -4, 26, 1, -11) + glint(206, 66, 18))


def land():
    return (shadow(128, 222, 110) + shape('path d="M20 150L128 96L236 150L128 210Z"', GREEN) + f'<path d="M20 150L128 210V232L20 172ZM236 150L128 210V232L236 172Z" fill="{darker(GREEN, .5)}"/>'
            + f'<ellipse cx="150" cy="152" rx="40" ry="17" fill="{lighter(GREEN, .45)}"/>' + line("M150 152V58", "#fff", 6) + f'<path d="M152 58L200 74 152 92Z" fill="{RED}"/>'
            + f'<ellipse cx="86" cy="156" rx="22" ry="9" fill="#EBD9A8"/>')


def chest():
    wood = "#8A5A32"
    return (shadow(128, 226, 120) + shape('path d="M40 124 54 44H202L216 124Z"', darker(wood, .35), f'stroke="{GOLD}" stroke-width="8" stroke-linejoin="round"')
            + coin(78, 122, 30) + coin(176, 120, 30) + gem(128, 104, .55)
            + shape('rect x="32" y="128" width="192" height="94" rx="10"', wood, f'stroke="{GOLD}" stroke-width="8"')
            + line("M78 130V220M178 130V220", GOLD, 12) + shape('rect x="110" y="128" width="36" height="44" rx="8"', GOLD)
            + f'<circle cx="128" cy="150" r="7" fill="{INK}"/>' + glint(214, 50, 20))


def video():
    screen = shape('rect x="10" y="40" width="236" height="164" rx="22"', "#EEF3F2") + shape('rect x="22" y="52" width="212" height="140" rx="13"', "#8CC7EA")
    hill = shape('path d="M22 150Q90 118 150 142T234 132V179Q234 192 221 192H35Q22 192 22 179Z"', GREEN)
    flag = f'<path d="M200 146V84" stroke="#fff" stroke-width="4"/><path d="M202 84L226 94 202 104Z" fill="{RED}"/>'
    play = shape('circle cx="122" cy="120" r="42"', GOLD) + f'<path d="M109 98L146 120 109 142Z" fill="{INK}"/>'
    return shadow(128, 226, 104) + screen + hill + flag + play


def tick(x, y, colour):
    return f'<path d="M{x} {y}l9 10 19-24" fill="none" stroke="{colour}" stroke-width="8" stroke-linecap="round" stroke-linejoin="round"/>'


def questions():
    board = shape('rect x="40" y="24" width="176" height="206" rx="18"', "#B9713B") + shape('rect x="54" y="42" width="148" height="174" rx="8"', "#FFFFFF")
    rows = "".join(f'<rect x="70" y="{y}" width="28" height="28" rx="6" fill="#C9D6DA"/><rect x="112" y="{y + 8}" width="74" height="12" rx="6" fill="#8FA5AD"/>'
                   for y in (74, 120, 166))
    clip = shape('rect x="92" y="12" width="72" height="40" rx="12"', GOLD)
    return shadow(128, 238, 92) + board + rows + tick(74, 87, GREEN) + tick(74, 133, GREEN) + clip


def opinions():
    question = shape('path d="M34 26H146Q170 26 170 50V106Q170 130 146 130H72L38 160 44 130H34Q10 130 10 106V50Q10 26 34 26Z"', "#FFFFFF")
    lines = "".join(f'<rect x="36" y="{y}" width="{width}" height="12" rx="6" fill="#8FA5AD"/>' for y, width in ((52, 108), (78, 76)))
    answer = shape('path d="M106 104H222Q246 104 246 128V174Q246 198 222 198H128L96 226 102 198Q82 196 82 174V128Q82 104 106 104Z"', GOLD)
    return shadow(128, 238, 96) + question + lines + answer + "".join(star(x, 152, 22, "#fff") for x in (118, 164, 210))
