#include "game/Swing.h"

#include <array>
#include <charconv>
#include <map>
#include <numeric>
#include <pugixml.hpp>

#include "Rules.h"
#include "course/Noise.h"

namespace {

constexpr double kDegree = M_PI / 180;
constexpr std::size_t kValues = 29;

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

std::string FromHex(const std::string& hex) {
  std::string bytes;
  for (std::size_t i = 0; i + 1 < hex.size(); i += 2) {
    int value = 0;
    const auto result = std::from_chars(&hex[i], &hex[i] + 2, value, 16);
    if (result.ptr != &hex[i] + 2) throw Violation("p is not hexadecimal");
    bytes += static_cast<char>(value);
  }
  return bytes;
}

double ToNumber(const std::string& text, std::size_t index) {
  double value = 0;
  const char* end = text.data() + text.size();
  if (std::from_chars(text.data(), end, value).ptr != end || text.empty()) {
    throw Violation("value " + std::to_string(index + 1) + " of p is no number: " + text);
  }
  return value;
}

struct Club {
  std::string kind = "Iron";
  double reach = 450;  // feet of a full one of this swing
};

Club FindClub(const std::filesystem::path& data, const std::string& id, const std::string& swing) {
  pugi::xml_document clubs;
  clubs.load_file((data / "media/clubs.xml").c_str());
  const auto node = clubs.child("response").child("clubs").find_child_by_attribute("clubDef", "id", id.c_str());
  Club club;
  if (!node) return club;
  club.kind = node.attribute("clubClass").value();
  const auto distances = node.child("clubDistances");
  club.reach =
      3 * distances.attribute(("max" + swing).c_str()).as_double(distances.attribute("maxFull").as_double(150));
  return club;
}

// A putt's power counts against the strength of the longest putt there is.
double PuttReach(const std::filesystem::path& data) {
  pugi::xml_document app;
  app.load_file((data / "media/app.xml").c_str());
  double reach = 0;
  for (const auto type : app.child("app").child("swingTypes").children("swingType")) {
    const double power = type.attribute("maxPower").as_double();
    if (std::string(type.attribute("group").value()) == "Putt" && power > 0) {
      reach = std::max(reach, type.attribute("feet").as_double() / power * 100);
    }
  }
  return reach > 0 ? reach : 150;
}

double LoftOf(const std::string& club, const std::string& swing) {
  static const std::map<std::string, double> lofts = {{"Driver", 26}, {"Wood", 30}, {"Hybrid", 34}, {"Iron", 40},
                                                      {"PW", 47},     {"AW", 50},   {"SW", 54},     {"LW", 58}};
  const auto found = lofts.find(club);
  const double loft = found == lofts.end() ? 40 : found->second;
  if (swing == "Punch") return loft * 0.5;
  if (swing == "Chip") return 24;
  return swing == "Flop" ? std::min(loft + 10, 66.0) : loft;
}

double KeptBy(Surface lie) {
  switch (lie) {
    case Surface::Rough: return 0.9;
    case Surface::DeepRough: return 0.74;
    case Surface::Sand: return 0.72;
    default: return 1;
  }
}

// Degrees off the line; an early tap pulls the ball to the left. How far a miss goes is up to the ground it lies on.
double Deviation(const Swing& swing) {
  const double side = swing.region.ends_with("Left") ? -1 : 1;
  const double scale = swing.kind == "Putt" ? 0.35 : 1;
  if (swing.region.starts_with("Sweet")) return side * scale * 1.6 * swing.accuracy;
  if (swing.region.starts_with("Accurate")) return side * scale * (1.6 + 4.5 * swing.accuracy);
  if (!swing.region.starts_with("Miss")) return 0;
  return side * scale * (9 + 6 * Hash(static_cast<int>(swing.from.x * 9), static_cast<int>(swing.from.y * 9), 1));
}

}  // namespace

Swing ReadSwing(const std::string& hex, const std::string& gameId) {
  if (gameId.empty()) throw Violation("GameId is empty");
  std::string text = Decipher(FromHex(hex), gameId) + "&";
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
          .power = number(7) / 100,
          .accuracy = number(8),
          .backspin = -number(13),
          .isMulligan = values[21] == "1",
          .ballSpeed = number(24),
          .launchAngle = number(25),
          .launchHeading = number(26)};
}

Strike StrikeOf(const Swing& swing, Surface lie, const std::filesystem::path& data) {
  Strike strike{.from = swing.from};
  const Vec2 ahead{swing.aim.x - swing.from.x, swing.aim.y - swing.from.y};
  strike.heading = std::atan2(ahead.x, -ahead.y) + Deviation(swing) * kDegree;
  if (swing.kind == "Putt") {
    strike.carry = swing.ballSpeed > 0 ? swing.ballSpeed * swing.ballSpeed * 0.6 : swing.power * PuttReach(data);
    return strike;
  }
  const Club club = FindClub(data, swing.clubId, swing.kind);
  strike.loft = LoftOf(club.kind, swing.kind) * kDegree;
  strike.carry = club.reach * swing.power * KeptBy(lie);
  strike.backspin = std::clamp(swing.backspin + 0.4, -1.0, 1.0);
  if (swing.region.starts_with("Miss")) strike.carry *= 0.85;
  if (swing.ballSpeed > 0) {
    constexpr double kFeetPerMile = 5.1;  // that a ball flies for each mile per hour, struck well
    strike.loft = std::clamp(swing.launchAngle * 1.9, 5.0, 66.0) * kDegree;
    strike.carry = swing.ballSpeed * kFeetPerMile * KeptBy(lie);
    strike.heading += swing.launchHeading * kDegree;
  }
  return strike;
}
