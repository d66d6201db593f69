#include "play/Swing.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <numeric>
#include <pugixml.hpp>

#include "common/Definitions.h"
#include "common/Rules.h"
#include "common/Text.h"
#include "course/Noise.h"
#include "play/Round.h"

namespace localserver {

namespace {

constexpr double kDegree = M_PI / 180;
constexpr std::size_t kValues = 29;

// Even a centred swing is this far out at most. Without it, calm air means a birdie on nearly every hole.
constexpr double kLengthScatter = 0.04;
constexpr double kLineScatter = 1.2;  // degrees

// RC4, as published.
std::string Decipher(std::string bytes, const std::string& key) {
  std::array<std::uint8_t, 256> state;
  std::iota(state.begin(), state.end(), 0);
  for (unsigned i = 0, j = 0; i < 256; ++i) {
    j = (j + state[i] + static_cast<std::uint8_t>(key[i % key.size()])) & 255;
    std::swap(state[i], state[j]);
  }
  unsigned i = 0, j = 0;
  for (char& byte : bytes) {
    i = (i + 1) & 255;
    j = (j + state[i]) & 255;
    std::swap(state[i], state[j]);
    byte = static_cast<char>(static_cast<std::uint8_t>(byte) ^ state[(state[i] + state[j]) & 255]);
  }
  return bytes;
}

double ToNumber(const std::string& text, std::size_t index) {
  double value = 0;
  const char* end = text.data() + text.size();
  if (std::from_chars(text.data(), end, value).ptr != end || text.empty() || !std::isfinite(value)) {
    throw Violation("value " + std::to_string(index + 1) + " of p is no number: " + text);
  }
  return value;
}

// Factors from the club's statistics; about 1 for the starter set.
struct Quality {
  double scatter = 1;  // of a centred swing
  double fault = 1;    // of an off-centre swing
  double spin = 1;
};

Quality QualityOf(const pugi::xml_node& club) {
  const auto above = [&](const char* statistic, double usual) {
    return std::clamp(club.child("inventoryDisplay").attribute(statistic).as_double(usual) - usual, -3.0, 5.0);
  };
  return {1 - 0.15 * above("precision", 3), 1 - 0.12 * above("forgiveness", 4), 1 + 0.04 * above("spin", 2.5)};
}

// Factors relative to the practice ball. The client uses the same length factor for the mark on its swing meter.
struct BallQuality {
  double length, spin;
};

BallQuality FindBall(const std::filesystem::path& data, const std::string& id) {
  const auto& balls = Definitions(data / "media/balls.xml");
  const auto stats =
      balls.first_child().child("balls").find_child_by_attribute("id", id.c_str()).child("inventoryDisplay");
  const auto above = [&](const char* statistic) {
    return std::clamp(stats.attribute(statistic).as_double() - 2, 0.0, 6.0);
  };
  return {1 + 0.008 * above("distance"), 1 + 0.04 * above("spin")};
}

struct Club {
  double longest = 150;  // yards of a full swing; also determines the loft
  double reach = 450;    // feet of this kind of swing at full power
  bool isWood = false;
  Quality quality;
};

Club FindClub(const std::filesystem::path& data, const std::string& id, const std::string& swing) {
  const auto& clubs = Definitions(data / "media/clubs.xml");
  const auto node = clubs.child("response").child("clubs").find_child_by_attribute("clubDef", "id", id.c_str());
  const auto distances = node.child("clubDistances");
  const double longest = distances.attribute("maxFull").as_double(Club().longest);
  const std::string kind = node.attribute("clubClass").value();
  return {longest, 3 * distances.attribute(("max" + swing).c_str()).as_double(longest),
          kind == "Driver" || kind == "Wood", QualityOf(node)};
}

// Feet that a putt rolls at full power, which is the power of the longest putt type.
double PuttReach(const std::filesystem::path& data) {
  const auto& app = Definitions(data / "media/app.xml");
  double reach = 0;
  for (const auto type : app.child("app").child("swingTypes").children("swingType")) {
    const double power = type.attribute("maxPower").as_double();
    if (std::string(type.attribute("group").value()) == "Putt" && power > 0) {
      reach = std::max(reach, type.attribute("feet").as_double() / power * 100);
    }
  }
  return reach > 0 ? reach : 150;
}

// Launch angle in degrees, and spin as a fraction of the ball's speed.
struct Launch {
  double angle, turning;
};

Launch LaunchOf(const Club& club, const std::string& swing) {
  const double lofted = std::clamp((215 - club.longest) / 155, 0.0, 1.0);  // a driver 0, a lob wedge 1
  const Launch full{14 + 7 * lofted + 18 * lofted * lofted, 0.09 + 0.3 * lofted + 0.22 * lofted * lofted};
  if (swing == "Punch") return {full.angle * 0.55, full.turning * 0.7};
  if (swing == "Chip") return {22 + 16 * lofted, 0.4};
  if (swing == "Pitch") return {full.angle + 4, full.turning};
  if (swing == "Flop") return {56, full.turning};
  return full;
}

// Grass between club and ball takes the spin.
double SpinLeftOn(Surface ground) {
  switch (ground) {
    case Surface::Rough: return 0.7;
    case Surface::DeepRough:
    case Surface::Fescue: return 0.5;
    case Surface::Weeds: return 0.4;
    case Surface::Sand:
    case Surface::Dune: return 0.85;
    default: return 1;
  }
}

bool IsRough(Surface ground) {
  return ground == Surface::Rough || ground == Surface::DeepRough || ground == Surface::Fescue ||
         ground == Surface::Weeds;
}

double LengthLeftBy(const Lie& lie, const GearHelp& gear) {
  return 1 - lie.depth / 100.0 * (IsRough(lie.surface) ? 1 - gear.roughPower : 1);
}

bool IsFromBay(const Swing& swing) { return swing.shotType == "Velmora"; }

// From -1 to 1, derived from the ball's position, so that a preview matches the stroke. In a bay, where all balls lie
// on the same spot, the swing varies the value.
double LuckOf(const Swing& swing, int matter) {
  const double ball = IsFromBay(swing) ? swing.power * 9973 + swing.aim.x * 31 + swing.aim.y * 17 : 0;
  return 2 * Hash(static_cast<int>(swing.from.x * 9 + ball), static_cast<int>(swing.from.y * 9), matter) - 1;
}

// Degrees off the aim line; an early tap pulls the ball to the left. The extent of a miss depends on LuckOf().
double Deviation(const Swing& swing) {
  const double side = swing.region.ends_with("Left") ? -1 : 1;
  if (swing.region.starts_with("Sweet")) return side * 1.6 * swing.accuracy;
  if (swing.region.starts_with("Accurate")) return side * (1.6 + 4.5 * swing.accuracy);
  if (!swing.region.starts_with("Miss")) return 0;
  return side * (10.5 + 2.5 * LuckOf(swing, 1));
}

Strike PuttOf(const Swing& swing, const Club& putter, const GearHelp& gear, double heading,
              const std::filesystem::path& data) {
  constexpr double kUsualGreen = 8;   // green speed at which a putt's power is defined
  constexpr double kLeastFeet = 1.5;  // so that the weakest tap-in reaches the cup even on the slowest green
  const double feet = swing.IsMeasured() ? swing.ballSpeed * swing.ballSpeed * 0.6 : swing.power * PuttReach(data);
  const double help = swing.region.starts_with("Miss") ? gear.puttForgiveness : gear.puttPrecision;
  const double deviation = Deviation(swing) * putter.quality.fault * 0.35 * (1 - help);
  return {.from = swing.from,
          .heading = heading + (swing.launchHeading + deviation) * kDegree,
          .speed = PuttSpeedFor(std::max(feet, kLeastFeet), kUsualGreen)};
}

}  // namespace

double ScatterFrom(Surface ground) { return ground == Surface::Sand || ground == Surface::Dune ? 2.5 : 1; }

Swing ReadSwing(const std::string& hex, const std::string& gameId) {
  if (gameId.empty()) throw Violation("GameId is empty");
  const auto bytes = FromHex(hex);
  if (!bytes) throw Violation("p is not hexadecimal");
  std::string text = Decipher(*bytes, gameId) + "&";
  std::vector<std::string> values;
  for (std::size_t start = 0; start < text.size();) {
    const auto end = text.find('&', start);
    values.push_back(text.substr(start, end - start));
    start = end + 1;
  }
  if (values.size() != kValues) throw Violation("p holds " + std::to_string(values.size()) + " values");
  const auto number = [&](std::size_t index) { return ToNumber(values[index], index); };
  return {.from = {number(0), number(1), number(2)},
          .aim = {number(3), number(4), number(5)},
          .clubId = values[6],
          .region = values[9],
          .kind = values[10],
          .shotType = values[23],
          .power = std::clamp(number(7) / 100, 0.0, 1.2),
          .accuracy = number(8),
          .spin = std::clamp(number(13), -1.0, 1.0),
          .hasFlagstick = values[19] == "1",
          .hole = values[20],
          .isMulligan = values[21] == "1",
          .ballSpeed = number(24),
          .launchAngle = number(25),
          .launchHeading = number(26),
          .backspin = number(27),
          .sidespin = number(28)};
}

Strike StrikeOf(const Swing& swing, const std::string& ballId, const GearHelp& gear, const Lie& lie,
                const std::filesystem::path& data) {
  const double heading = HeadingOf(OnMap(swing.aim - swing.from));
  const Club club = FindClub(data, swing.clubId, swing.kind);
  if (swing.kind == "Putt") return PuttOf(swing, club, gear, heading, data);

  const BallQuality ball = FindBall(data, ballId);
  const Launch launch = LaunchOf(club, swing.kind);
  const double lengthLeft = LengthLeftBy(lie, gear), spinLeft = SpinLeftOn(lie.surface);
  const double scatter = club.quality.scatter * ScatterFrom(lie.surface);
  Strike strike{.from = swing.from, .speed = 1, .loft = launch.angle * kDegree, .backspin = launch.turning};
  if (swing.IsMeasured()) {
    constexpr double kMilePerHour = 1.467;
    strike.loft = std::clamp(swing.launchAngle, 2.0, 66.0) * kDegree;
    strike.speed = std::min(swing.ballSpeed, 220.0) * kMilePerHour * std::sqrt(lengthLeft);
  } else {
    // A club's reach is measured on the fairway for woods and punches, else on the green. A range counts as fairway and
    // lies below its bays.
    const bool isOnFairway = club.isWood || swing.kind == "Punch" || IsFromBay(swing);
    const double drop = IsFromBay(swing) ? std::max(swing.from.z - swing.aim.z, 0.0) : 0;
    const double lost = swing.region.starts_with("Miss") ? 0.12 * club.quality.fault : 0;
    const double purity = (1 - lost) * (1 + kLengthScatter * scatter * LuckOf(swing, 2));
    const double feet =
        club.reach * gear.reach * swing.power * lengthLeft * purity * (swing.kind == "Full" ? ball.length : 1);
    strike.speed = SpeedFor(strike, std::max(feet - drop, 0.0), isOnFairway ? Surface::Fairway : Surface::Green);
  }
  strike.backspin =
      strike.speed * launch.turning * spinLeft * club.quality.spin * ball.spin * gear.spin * (1 + 0.4 * swing.spin);

  // Half of a fault is in the direction the ball starts in, half in the way it curves.
  const double stray = swing.IsMeasured() ? 0 : kLineScatter * scatter * LuckOf(swing, 3);
  const double deviation = (Deviation(swing) * club.quality.fault + stray) * kDegree;
  strike.heading = heading + swing.launchHeading * kDegree + deviation * 0.55;
  strike.tilt = deviation * 1.7;
  if (swing.IsMeasured() && (swing.backspin != 0 || swing.sidespin != 0)) {
    constexpr double kSkinPerTurn = 0.44 / 60;  // feet a second for each turn a minute
    strike.backspin = std::min(std::hypot(swing.backspin, swing.sidespin), 12000.0) * kSkinPerTurn * spinLeft;
    strike.tilt = std::atan2(swing.sidespin, std::max(-swing.backspin, 0.0));
  }
  return strike;
}

}  // namespace localserver
