/*
 * Keeps two records of what a player has done: running totals, saved as XML among the player's
 * replies, and the latest finished rounds, packed one by one in player.career. Each counting
 * function reads the totals, changes them and writes them all back. The tally of holes grows with
 * CountHole while a round is played, and AddToCareer later adds only the round itself, so both
 * calls are needed. CareerOf adds the past from before this world to the totals, and StatisticsOf
 * turns the sum and the kept rounds into the profile's document.
 */
#include "play/Career.h"

#include <algorithm>
#include <cmath>

#include "common/Members.h"
#include "common/Packed.h"
#include "common/Xml.h"
#include "play/Past.h"
#include "play/RoundFile.h"
#include "world/Prepared.h"
#include "world/TournamentRecords.h"

namespace localserver {

// `holes` is not listed because ReadSums and WriteSums handle the tally as a child element of its
// own.
static void Members(auto& visit, Career& career) {
  visit("rounds", career.rounds), visit("best", career.best);
  visit("entered", career.entered), visit("wins", career.wins), visit("topTen", career.topTen);
  visit("credits", career.credits);
}

namespace {

constexpr std::ptrdiff_t kRoundsKept = 100;  // of challenges, and of all others
constexpr const char* kSums = "Career";      // key among the player's saved replies

// ---- Totals
// Without the past in the sample data
Career ReadSums(const Player& player) {
  const auto kept = player.replies.find(kSums);
  // A player without saved totals starts from zeros.
  if (kept == player.replies.end()) return {};
  const auto sums = kept->second.first_child();
  auto career = ReadMembers<Career>(sums);
  career.holes = ReadTally(sums.child("holes"));
  return career;
}

// Also updates the average in the profile, for other code.
void WriteSums(const World& world, Player& player, const Career& career) {
  auto sums = Kept(world, player, kSums);
  // Without this, every save would append another "holes", and ReadSums would go on reading the
  // first, outdated one.
  sums.remove_children();
  WriteMembers(career, sums);
  WriteTally(career.holes, sums.append_child("holes"));
  auto profile = player.profile.first_child();
  // Removed first so that no second attribute is appended, and so that it stays absent while there
  // is no average.
  profile.remove_attribute("AverageScore");
  constexpr int kDigits = 7;  // clients show some averages unrounded
  // CareerOf reads the saved totals again, so this has to come after they are written. The average
  // includes the past, which the totals themselves leave out.
  if (const auto average = CareerOf(world, player).Average()) {
    profile.append_attribute("AverageScore").set_value(*average, kDigits);
  }
}

// Leaves the tally of holes alone; callers have to count the holes separately. A shorter or
// incomplete round raises the number of rounds but can't set the best score.
void CountRound(Career& career, const Round& round) {
  ++career.rounds;
  if (round.cards.size() == 18 && std::ranges::all_of(round.cards, &HoleCard::isComplete)) {
    career.AddBest(round.TotalStrokes());
  }
}

// ---- Rounds
const char* CourseModeOf(const Round& round) {
  if (round.holesText == "front_9") return "Front";
  if (round.holesText == "back_9") return "Back";
  if (round.cards.size() == 18 || round.IsChallenge()) return "Full";
  return round.holesText == "random_3" && round.cards.size() == 3 ? "Random" : "Hole";
}

// The strokes or, in a challenge, the feet to the hole. Clients show the text as it is.
std::string ScoreText(const Round& round) {
  const std::string score = std::to_string(round.TotalStrokes());
  if (!round.IsChallenge()) return score;
  // The total of a challenge is in hundredths. Zeros pad it to three digits so that one is left
  // before the point: 1234 becomes "12.34" and 7 becomes "0.07".
  const std::string digits = std::string(score.size() < 3 ? 3 - score.size() : 0, '0') + score;
  return digits.substr(0, digits.size() - 2) + "." + digits.substr(digits.size() - 2);
}

// Nodes taken from the result are valid only as long as the document lives, so callers that don't
// store it have to finish with them within the same expression.
pugi::xml_document Unpacked(const FinishedRound& finished) {
  pugi::xml_document document;
  document.load_string(Unpack(finished.packed).c_str());
  return document;
}

bool IsChallenge(const pugi::xml_node& entry) {
  return entry.child("e").attribute("RoundType").value() == std::string("SkillChallenge");
}

// ---- The profile's statistics
struct Figure {
  const char *category, *name, *type;
  std::optional<double> value;
};

std::vector<Figure> FiguresOf(const Career& career) {
  const Tally& holes = career.holes;
  // Also keeps the shares below from dividing by zero.
  if (!holes.strokes.count) return {};
  const auto ofHoles = [&](int count) { return 1.0 * count / holes.strokes.count; };
  // Null if nothing was counted, so that a missing average isn't shown as 0. `known` does the same
  // for records, where 0 means that there is none.
  const auto mean = [](const Average& of) { return of.count ? std::optional(of.Value()) : std::nullopt; };
  const auto known = [](double value) { return value > 0 ? std::optional(value) : std::nullopt; };
  return {
      {"Scoring", "SP_ScoreAvg", "Float", career.Average()},
      {"Scoring", "SP_BestRound", "Integer", known(career.best)},
      {"Scoring", "SP_RoundsPlayed", "Integer", career.rounds},
      {"Scoring", "SP_BirdieCount", "Integer", holes.Scores(-1)},
      {"Scoring", "SP_EagleCount", "Integer", holes.Scores(-2)},
      {"Scoring", "SP_ParPercentage", "Percentage", ofHoles(holes.Scores(-2) + holes.Scores(-1) + holes.Scores(0))},
      {"Driving", "SP_DrivingDistanceAvg", "Yard", mean(holes.drives)},
      {"Driving", "SP_DrivingDistanceMax", "Yard", known(holes.drives.most)},
      {"Driving", "SP_FairwaysHit", "Percentage", mean(holes.fairways)},
      {"Approach", "SP_GreensInRegulation", "Percentage", mean(holes.greens)},
      {"Approach", "SP_ProximityToHole", "Foot", mean(holes.approaches)},
      {"Approach", "SP_SandSaves", "Percentage", mean(holes.sandSaves)},
      {"Putting", "SP_PuttsPerRound", "Float", 18 * holes.putts.Value()},
      {"Putting", "SP_OnePuttPercentage", "Percentage", ofHoles(holes.holesByPutts[1])},
      {"Putting", "SP_LongestPutt", "Foot", known(holes.madePutts.most)},
  };
}

}  // namespace

void Career::Add(const Career& others) {
  holes.Add(others.holes);
  rounds += others.rounds;
  // The best scores are compared, not summed.
  AddBest(others.best);
  entered += others.entered, wins += others.wins, topTen += others.topTen;
  credits += others.credits;
}

void Career::AddBest(int strokes) {
  // 0 stands for no score on both sides: it never replaces a best score, and any other score
  // replaces it.
  if (strokes && (!best || strokes < best)) best = strokes;
}

void Career::AddPlace(int place) {
  // First place counts as a win and as a top ten place; a place below 1 counts as neither.
  wins += place == 1;
  topTen += place >= 1 && place <= kTopTen;
}

// Based on strokes over par, so that short holes don't improve the average.
std::optional<double> Career::Average() const {
  constexpr int kHoles = 18, kPar = 72;
  if (holes.strokes.count < kHoles) return std::nullopt;
  // 27 holes with a par of 108, played in 114 strokes, are 6 over, which makes 4 over 18 holes and
  // an average of 76.
  const double average = kPar + kHoles * (holes.strokes.sum - holes.par) / holes.strokes.count;
  return std::round(average * 100) / 100;
}

// The sum is made anew for each call and isn't saved, so the past can't be added twice.
Career CareerOf(const World& world, const Player& player) {
  Career career = PastCareerOf(world, player);
  career.Add(ReadSums(player));
  return career;
}

void CountHole(const World& world, Player& player, const Round& round) {
  if (round.IsSingleShot()) return;
  Career career = ReadSums(player);
  career.holes.Add(round.cards[round.current]);
  WriteSums(world, player, career);
}

// Has to be called once for each tournament, as the totals don't remember which ones they contain.
// The place is counted separately, by CountTournamentPlace.
void CountTournamentEntry(const World& world, Player& player) {
  Career career = ReadSums(player);
  ++career.entered;
  WriteSums(world, player, career);
}

void CountTournamentPlace(const World& world, Player& player, int place) {
  Career career = ReadSums(player);
  career.AddPlace(place);
  WriteSums(world, player, career);
}

void CountCreditsWon(const World& world, Player& player, long long credits) {
  Career career = ReadSums(player);
  career.credits += credits;
  WriteSums(world, player, career);
}

void AddToCareer(const World& world, Player& player, const Round& round, const std::string& courseName) {
  if (!round.Counts()) return;
  // Challenges stay out of the totals but are kept in the list of rounds below.
  if (!round.IsChallenge()) {
    Career career = ReadSums(player);
    CountRound(career, round);
    WriteSums(world, player, career);
  }
  pugi::xml_document document;
  auto entry = document.append_child("finished");
  WriteRound(round, entry.append_child("round"));
  // The line is stored as it is now, so a later change of the player's tier or of the course's
  // name doesn't alter it.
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
  // Numbers go on from the highest one, so the order of the keys is the order in which rounds were
  // finished.
  const int number = player.career.empty() ? 0 : player.career.rbegin()->first + 1;
  const bool isChallenge = IsChallenge(entry);
  player.career[number] = {Pack(ElementText(entry)), isChallenge};
  const auto isAlike = [&](const auto& kept) { return kept.second.isChallenge == isChallenge; };
  // Challenges and other rounds have separate limits. The 101st challenge removes the oldest
  // challenge, which find_if meets first, and no other round.
  if (std::ranges::count_if(player.career, isAlike) > kRoundsKept) {
    player.career.erase(std::ranges::find_if(player.career, isAlike));
  }
}

std::vector<Round> RoundsOf(const Player& player) {
  std::vector<Round> rounds;
  for (const auto& [number, finished] : player.career) {
    // Entries that can't be read as a round are skipped.
    if (auto round = ReadRound(Unpacked(finished).first_child().child("round"))) rounds.push_back(std::move(*round));
  }
  return rounds;
}

void SumUpOlderCareer(const World& world, Player& player) {
  // Totals that exist already contain these rounds, so summing up again would count them twice.
  if (player.IsBot() || player.replies.contains(kSums)) return;
  Career career;
  // KeepFinished relies on this flag to tell the two kinds apart without unpacking them.
  for (auto& [number, finished] : player.career) finished.isChallenge = IsChallenge(Unpacked(finished).first_child());
  for (const Round& round : RoundsOf(player)) {
    if (round.IsChallenge()) continue;
    // Adds all holes of the round at once, because CountHole has not counted them in these totals.
    career.holes.Add(round);
    CountRound(career, round);
  }
  if (!career.rounds) return;  // without rounds here, all tournaments are from the sample data
  for (const Contest* tournament : Tournaments(world)) {
    // Tournaments that were over when the world began are left out, because these totals must not
    // contain the past.
    if (IsWalkIn(*tournament) || !tournament->Find(player.userId) || tournament->End() <= world.began) continue;
    ++career.entered;
    // A tournament still under way counts as entered only; its place is not final yet.
    if (tournament->IsOver()) career.AddPlace(StandingOf(*tournament, player.userId).value_or(Standing()).place);
  }
  WriteSums(world, player, career);
}

pugi::xml_document StatisticsOf(const World& world, const Player& player) {
  pugi::xml_document document;
  auto statistics = document.append_child("statistics");
  auto rounds = statistics.append_child("Rounds");
  // The rounds come oldest first, so putting each at the front leaves the newest on top.
  for (const auto& [number, finished] : player.career) rounds.prepend_copy(Unpacked(finished).first_child().child("e"));
  ListPastRounds(world, player, rounds);

  const Career career = CareerOf(world, player);
  const auto add = [&](const char* category, const char* name, const char* type, double value) {
    auto entry = ChildOrNew(statistics, category).append_child("e");
    Set(entry, "Name", name);
    Set(entry, "ValueType", type);
    Set(entry, "Value", value);
  };
  for (const Figure& figure : FiguresOf(career)) {
    // Figures without a value get no entry at all, instead of a misleading 0.
    if (figure.value) add(figure.category, figure.name, figure.type, *figure.value);
  }
  if (career.entered) {
    add("Tournaments", "Entered", "Integer", career.entered);
    add("Tournaments", "Wins", "Integer", career.wins);
    add("Tournaments", "TopTen", "Integer", career.topTen);
  }
  return document;
}

}  // namespace localserver
