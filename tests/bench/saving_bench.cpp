#include <benchmark/benchmark.h>
#include <fstream>
#include <sstream>
#include <unistd.h>

#include "Paths.h"
#include "bench/Figures.h"
#include "bench/Timing.h"
#include "localserver/RawClient.h"

namespace {
constexpr int kPlayers = 200, kRounds = 60;

// A round of 18 holes in version 1 of the world's file format.
std::string FinishedRound(int number) {
  std::ostringstream text;
  text << "<finished><round id=\"game-" << number << "\" course=\"LARK\" holes=\"all\" tee=\"Tee_1\" current=\"17\">";
  for (int hole = 1; hole <= 18; ++hole) {
    text << "<card number=\"" << hole << "\" par=\"4\" pin=\"Pin_1\" strokes=\"4\" complete=\"true\">";
    for (int shot = 0; shot < 4; ++shot) {
      text << "<shot from=\"Fairway\" to=\"Green\" length=\"" << 417.25 + number + shot << "\" toPin=\""
           << 31.5 + hole * shot << "\" region=\"Perfect\" penalty=\"0\" holed=\"false\" out=\"false\"/>";
    }
    text << "</card>";
  }
  text << "</round><e CourseCode=\"LARK\" CourseName=\"Larkwater\" Score=\"72\"/></finished>";
  return text.str();
}

void WriteSeason(const std::filesystem::path& file) {
  std::ofstream world(file);
  world << "<world version=\"1\">";
  for (int player = 0; player < kPlayers; ++player) {
    world << "<account username=\"Member" << player << "\" password=\"x\" userId=\"member-" << player
          << "\" csUserId=\"" << 20000 + player << "\"><profile Level=\"20\" Credits=\"900\" Coins=\"50000\"/><career>";
    for (int round = 0; round < kRounds; ++round) world << FinishedRound(round + player);
    world << "</career></account>";
  }
  world << "</world>";
}

// A call that changes the world must not write all of it.
void SavingCalls(benchmark::State& state) {
  const auto folder = std::filesystem::temp_directory_path() / ("zuzu-season-" + std::to_string(getpid()));
  std::filesystem::create_directories(folder);
  WriteSeason(folder / "world.xml");
  {
    const LocalServer server(sourceFolder / "sample", folder / "world.xml");
    RawClient player(server);
    player.SignIn("Robin", "green18");
    double reading = 0, changing = 0;
    int number = 0;
    const std::string hole = R"("CourseId":"LARK","HoleNumber":"1")";
    for (auto _ : state) {
      Time(reading, [&] { player.Game(kGameServer, "GetNotesFor", hole); });
      const std::string notes = R"(,"FairwayNotes":"keep left )" + std::to_string(++number) + R"(","GreenNotes":"")";
      Time(changing, [&] { player.Game(kGameServer, "SaveNotesFor", hole + notes); });
    }
    state.counters["reading_ms"] = reading * 1000;
    state.counters[AtMost("changing/reading", 1.5)] = changing / reading;
  }
  std::filesystem::remove_all(folder);
}
BENCHMARK(SavingCalls)->Iterations(300)->Unit(benchmark::kMillisecond);
}  // namespace
