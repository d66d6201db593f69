/*
 * Loads reply files and fills in what depends on the moment, the world and the player. Tournament
 * names are replaced in the raw text, then the text is parsed, and Fill walks through the elements
 * to replace times and player names. Kept does this once for each player and operation and then
 * hands out the player's own copy, so its times stay those of the first call.
 */
#include "Prepared.h"

#include <ctime>
#include <fstream>
#include <sstream>
#include <string_view>
#include <tuple>

#include "common/XmlFile.h"
#include "contests/Contests.h"

namespace localserver {

namespace {

// Replaces "now", "now+3d", "now+50m" or "date-2h" by the time; other texts stay.
std::string FillTime(const std::string& text) {
  constexpr std::int64_t kHour = 3'600'000;
  const std::string_view word = std::string_view(text).substr(0, text.find_first_of("+-"));
  if (word != "now" && word != "date") return text;
  // The last letter gives the unit, and without "d" or "m" it is hours. "now+50m" adds 50 * 60,000
  // = 3,000,000 ms; for a plain "now", atoi gets an empty text and adds 0.
  const std::int64_t unit = text.ends_with('d') ? 24 * kHour : text.ends_with('m') ? kHour / 60 : kHour;
  const std::int64_t time = UtcMilliseconds() + std::atoi(text.c_str() + word.size()) * unit;
  return word == "now" ? std::to_string(time) : WriteDate(time);
}

std::string FillNames(std::string text, const Player& player) {
  const std::pair<std::string_view, std::string> names[] = {
      {"{Username}", player.username}, {"{UserId}", player.userId}, {"{CsUserId}", std::to_string(player.csUserId)}};
  for (const auto& [name, value] : names) {
    for (auto at = text.find(name); at != text.npos; at = text.find(name, at)) text.replace(at, name.size(), value);
  }
  return text;
}

// A contest open for entry, otherwise a running one, otherwise the next one.
std::string FindContestNamed(const World& world, const std::string& name) {
  const Contest* best = nullptr;
  // The smallest tuple wins, and false sorts before true: contests that have begun come before
  // coming ones, those closed to entrants after open ones, and equals by their start. IsOn is
  // tested before Now() is dereferenced.
  const auto order = [](const Contest& one) {
    return std::tuple(one.IsComing(), one.IsOn() && !one.Now()->takesEntrants, one.StartOf(0));
  };
  for (const auto& contest : world.contests) {
    if (contest->name != name || contest->IsOver()) continue;
    if (!best || order(*contest) < order(*best)) best = contest.get();
  }
  return best ? best->id : "";
}

// "{Tournament:Harbour Open}" becomes the id of the tournament with this name.
std::string NameTournaments(std::string text, const World& world) {
  constexpr std::string_view kBegin = "{Tournament:";
  for (auto at = text.find(kBegin); at != text.npos; at = text.find(kBegin, at)) {
    const auto end = text.find('}', at);
    const auto name = text.substr(at + kBegin.size(), end - at - kBegin.size());
    text.replace(at, end - at + 1, FindContestNamed(world, name));
  }
  return text;
}

void Fill(pugi::xml_node node, const Player* player) {
  // A text with "{" gets names but no times, so both can't be combined in one value. Without a
  // player, braces stay as they are.
  const auto filled = [&](const char* text) {
    return player && std::string_view(text).find('{') != std::string_view::npos ? FillNames(text, *player)
                                                                                : FillTime(text);
  };
  for (auto attribute : node.attributes()) attribute.set_value(filled(attribute.value()).c_str());
  if (node.type() == pugi::node_pcdata) node.set_value(filled(node.value()).c_str());
  for (const auto child : node.children()) Fill(child, player);
}

}  // namespace

void FillTimes(pugi::xml_node node, std::int64_t now) {
  // Must live until Fill has returned, because FillTime asks for the current time at each text.
  const TimeOf then(now);
  Fill(node, nullptr);
}

std::string WriteDate(std::int64_t utcMilliseconds) {
  const std::time_t seconds = utcMilliseconds / 1000;
  char text[32];
  std::strftime(text, sizeof text, "%Y-%m-%dT%H:%M:%SZ", std::gmtime(&seconds));
  return text;
}

std::int64_t ReadDate(const char* text) {
  std::tm date{};
  strptime(text, "%Y-%m-%dT%H:%M:%SZ", &date);
  // timegm takes the fields as UTC, whatever the server's time zone, which makes this the inverse
  // of WriteDate except for the lost milliseconds.
  return std::int64_t{timegm(&date)} * 1000;
}

std::optional<pugi::xml_document> LoadPrepared(const World& world, const Player* player, const std::string& path) {
  auto file = world.data / "server" / (path + ".xml");
  // Later finds replace earlier ones: the player's own file wins over the newcomers' file, and
  // that over the common one.
  if (player) {
    const auto atFirst = world.data / "server/newcomer" / (path + ".xml");
    if (!player->hasPast && std::filesystem::is_regular_file(atFirst)) file = atFirst;
    const auto own = world.data / "server/players" / player->username / (path + ".xml");
    if (std::filesystem::is_regular_file(own)) file = own;
  }
  if (!std::filesystem::is_regular_file(file)) return std::nullopt;
  std::ostringstream text;
  text << std::ifstream(file, std::ios::binary).rdbuf();
  pugi::xml_document document = ParseXmlOf(file, NameTournaments(text.str(), world));
  Fill(document.document_element(), player);
  return document;
}

pugi::xml_node Kept(const World& world, Player& player, const std::string& operation) {
  player.isSeen = true;
  const auto known = player.replies.find(operation);
  if (known != player.replies.end()) return known->second.child("response");
  // Throws if the file is invalid, so this comes before the new map entry.
  auto prepared = LoadPrepared(world, &player, "game/" + operation);
  auto& reply = player.replies[operation];
  if (prepared) reply = std::move(*prepared);
  // Without a file, or with one that has no "response", the reply is an empty element that callers
  // can still fill.
  if (!reply.child("response")) reply.append_child("response");
  return reply.child("response");
}

}  // namespace localserver
