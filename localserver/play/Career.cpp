#include "play/Career.h"

#include <algorithm>
#include <cmath>

#include "common/Packed.h"
#include "common/Xml.h"
#include "play/RoundFile.h"
#include "play/Tally.h"
#include "world/Prepared.h"
#include "world/TournamentRecords.h"

namespace {

constexpr std::size_t kRoundsKept = 100;

const char* CourseModeOf(const Round& round) {
  if (round.holesText == "front_9") return "Front";
  if (round.holesText == "back_9") return "Back";
  return round.cards.size() == 18 || round.IsChallenge() ? "Full" : "Random";
}

// Strokes, or the feet to the hole. Clients show it as it is.
std::string ScoreText(const Round& round) {
  const std::string score = std::to_string(round.TotalStrokes());
  if (!round.IsChallenge()) return score;
  const std::string digits = std::string(score.size() < 3 ? 3 - score.size() : 0, '0') + score;
  return digits.substr(0, digits.size() - 2) + "." + digits.substr(digits.size() - 2);
}

enum class Joining { Sum, Least, Most, Mean };

struct Figure {
  const char *category, *name, *type;
  Joining joining;
  std::optional<double> value;
};

std::vector<Figure> FiguresOf(const std::vector<Round>& rounds) {
  using enum Joining;
  Tally tally;
  std::optional<double> best;
  for (const Round& round : rounds) {
    tally.Add(round);
    if (round.cards.size() == 18) best = std::min<double>(best.value_or(999), round.TotalStrokes());
  }
  const auto ofEighteen = [](const Average& perHole) {
    return perHole.count ? std::optional(18 * perHole.Value()) : std::nullopt;
  };
  const auto mean = [](const Average& of) { return of.count ? std::optional(of.Value()) : std::nullopt; };
  return {
      {"Scoring", "SP_ScoreAvg", "Float", Mean, ofEighteen(tally.strokes)},
      {"Scoring", "SP_BestRound", "Integer", Least, best},
      {"Scoring", "SP_RoundsPlayed", "Integer", Sum, static_cast<double>(rounds.size())},
      {"Scoring", "SP_BirdieCount", "Integer", Sum, tally.Scores(-1)},
      {"Scoring", "SP_EagleCount", "Integer", Sum, tally.Scores(-2)},
      {"Scoring", "SP_ParPercentage", "Percentage", Mean, 1.0 * tally.Scores(0) / std::max(tally.strokes.count, 1)},
      {"Driving", "SP_DrivingDistanceAvg", "Yard", Mean, mean(tally.drives)},
      {"Driving", "SP_DrivingDistanceMax", "Yard", Most, tally.drives.most},
      {"Driving", "SP_FairwaysHit", "Percentage", Mean, mean(tally.fairways)},
      {"Approach", "SP_GreensInRegulation", "Percentage", Mean, mean(tally.greens)},
      {"Approach", "SP_ProximityToHole", "Foot", Mean, mean(tally.approaches)},
      {"Approach", "SP_SandSaves", "Percentage", Mean, mean(tally.sandSaves)},
      {"Putting", "SP_PuttsPerRound", "Float", Mean, ofEighteen(tally.putts)},
      {"Putting", "SP_OnePuttPercentage", "Percentage", Mean,
       1.0 * tally.holesByPutts[1] / std::max(tally.putts.count, 1)},
      {"Putting", "SP_LongestPutt", "Foot", Most, tally.madePutts.most},
  };
}

double Join(Joining joining, double past, double now, double shareOfNow) {
  switch (joining) {
    case Joining::Sum: return past + now;
    case Joining::Least: return std::min(past, now);
    case Joining::Most: return std::max(past, now);
    case Joining::Mean: break;
  }
  return std::lerp(past, now, shareOfNow);
}

void JoinFigures(pugi::xml_node statistics, const std::vector<Round>& rounds) {
  const auto played = statistics.child("Scoring").find_child_by_attribute("Name", "SP_RoundsPlayed");
  const double count = static_cast<double>(rounds.size()), share = count / (count + played.attribute("Value").as_int());
  for (const Figure& figure : FiguresOf(rounds)) {
    if (!figure.value) continue;
    auto category = ChildOrNew(statistics, figure.category);
    auto entry = category.find_child_by_attribute("Name", figure.name);
    const double value =
        entry ? Join(figure.joining, entry.attribute("Value").as_double(), *figure.value, share) : *figure.value;
    if (!entry) entry = category.append_child("e");
    Set(entry, "Name", figure.name);
    Set(entry, "ValueType", figure.type);
    Set(entry, "Value", value);
  }
}

// The sample's figures, of players who have played before.
pugi::xml_document PastOf(const World& world, const Player& player) {
  pugi::xml_document document;
  if (player.hasPast) document.load_file((world.data / "server/statistics.xml").c_str());
  return document;
}

pugi::xml_document FinishedRound(const std::string& packed) {
  pugi::xml_document document;
  document.load_string(Unpack(packed).c_str());
  return document;
}

// Of eighteen holes. What the player comes with counts as much as the rounds behind it.
void UpdateAverageScore(const World& world, Player& player, const Round& round) {
  const auto past = PastOf(world, player);
  const auto played = past.first_child().child("Scoring").find_child_by_attribute("Name", "SP_RoundsPlayed");
  double holes = 18 * played.attribute("Value").as_double();
  for (const Round& earlier : RoundsOf(player)) {
    if (!earlier.IsChallenge()) holes += static_cast<double>(earlier.cards.size());
  }
  const double more = static_cast<double>(round.cards.size()), now = 18 * round.TotalStrokes() / more;
  const auto profile = player.profile.first_child();
  const double average = profile.attribute("AverageScore").as_double(now);
  Set(profile, "AverageScore", std::round(std::lerp(average, now, more / (holes + more)) * 100) / 100);
}

}  // namespace

void AddToCareer(const World& world, Player& player, const Round& round, const std::string& courseName) {
  if (round.mode == kPracticeMode) return;
  if (!round.IsChallenge()) UpdateAverageScore(world, player, round);
  pugi::xml_document document;
  auto entry = document.append_child("finished");
  WriteRound(round, entry.append_child("round"));
  auto line = entry.append_child("e");
  Set(line, "CourseCode", round.courseId);
  Set(line, "CourseName", courseName);
  Set(line, "CourseMode", CourseModeOf(round));
  Set(line, "RoundType", round.IsChallenge() ? "SkillChallenge" : "StrokePlay");
  Set(line, "Score", ScoreText(round));
  if (const Contest* tournament = FindTournament(world, round.tournamentId)) {
    Set(line, "TournamentID", tournament->id);
    Set(line, "TournamentName", tournament->name);
  }
  Set(line, "ScoreDateTime", WriteDate(UtcMilliseconds()));
  Set(line, "Tier", player.Tier());
  KeepFinished(player, entry);
}

void KeepFinished(Player& player, const pugi::xml_node& entry) {
  const int number = player.career.empty() ? 0 : player.career.rbegin()->first + 1;
  player.career.emplace(number, Pack(ElementText(entry)));
  if (player.career.size() > kRoundsKept) player.career.erase(player.career.begin());
}

std::vector<Round> RoundsOf(const Player& player) {
  std::vector<Round> rounds;
  for (const auto& [number, packed] : player.career) {
    if (auto round = ReadRound(FinishedRound(packed).first_child().child("round"))) rounds.push_back(std::move(*round));
  }
  return rounds;
}

pugi::xml_document StatisticsOf(const World& world, const Player& player) {
  pugi::xml_document document = PastOf(world, player);
  const auto statistics = ChildOrNew(document, "statistics");
  for (const auto& [number, packed] : player.career) {
    ChildOrNew(statistics, "Rounds").prepend_copy(FinishedRound(packed).first_child().child("e"));
  }
  auto rounds = RoundsOf(player);
  std::erase_if(rounds, [](const Round& round) { return round.IsChallenge(); });
  if (!rounds.empty()) JoinFigures(statistics, rounds);
  const auto average = player.profile.first_child().attribute("AverageScore");
  auto shown = statistics.child("Scoring").find_child_by_attribute("Name", "SP_ScoreAvg");
  if (average && shown) Set(shown, "Value", average.as_double());
  return document;
}
