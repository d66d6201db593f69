#include <fstream>
#include <gmock/gmock.h>
#include <httplib.h>
#include <list>
#include <sys/resource.h>
#include <thread>
#include <unistd.h>

#include "Server.h"
#include "common/Definitions.h"
#include "common/XmlFile.h"
#include "http/Listener.h"
#include "world/Prepared.h"
#include "world/World.h"

namespace localserver {

using testing::HasSubstr;

namespace {

// If another part of the start fails, listeners end while they are still starting.
TEST(Starting, AListenerCanEndAtOnce) {
  for (int i = 0; i < 1000; ++i) Listener([](const Request&) { return Reply{}; });
}

// A client keeps about twenty connections, and the HTTP library would poll each one a hundred times a second.
TEST(HttpListening, OpenConnectionsAnswerFastAndAreNotPolled) {
  using namespace std::chrono;
  const Listener listener([](const Request&) { return Reply{.body = "fine"}; });
  std::list<httplib::Client> clients;
  const auto begin = steady_clock::now();
  for (int i = 0; i < 20; ++i) {
    clients.emplace_back("127.0.0.1", listener.Port()).set_keep_alive(true);
    for (int k = 0; k < 2; ++k) {
      const httplib::Result answer = clients.back().Get("/");
      EXPECT_EQ(answer ? answer->body : "", "fine");
    }
  }
  EXPECT_LT(steady_clock::now() - begin, seconds(10));

  const auto awakenings = [] {
    rusage used{};
    getrusage(RUSAGE_SELF, &used);
    return used.ru_nvcsw;
  };
  const long before = awakenings();
  std::this_thread::sleep_for(milliseconds(500));
  EXPECT_LT(awakenings() - before, 100);
}

class MistypedFile : public testing::Test {
 protected:
  MistypedFile() : folder(std::filesystem::path(testing::TempDir()) / ("mistyped" + std::to_string(getpid()))) {
    std::filesystem::create_directories(folder / "media");
    std::filesystem::create_directories(folder / "server/courses");
    Write("server/accounts.xml", "<accounts/>");
  }
  ~MistypedFile() override { std::filesystem::remove_all(folder); }

  // Gives the file a new modification time, as if it had been edited.
  void Write(const char* file, const char* text) {
    std::ofstream(folder / file) << text;
    last_write_time(folder / file, std::filesystem::file_time_type::clock::now() + std::chrono::seconds(++edits));
  }

  const std::filesystem::path folder;
  int edits = 0;
};

TEST_F(MistypedFile, StopsTheServerStartAndIsReportedWithItsLine) {
  for (const char* file : {"server/accounts.xml", "server/codes.xml", "media/only clients read it.xml"}) {
    Write(file, "<codes>\n  <code id=\"WELCOME\">\n</codes>\n");
    try {
      const Server server(folder, {});
      ADD_FAILURE() << file;
    } catch (const std::exception& error) {
      EXPECT_THAT(error.what(), HasSubstr(std::string(file) + ":3: ")) << error.what();
    }
    Write(file, "<codes/>");
  }
  EXPECT_NO_THROW(Server(folder, {}));
}

TEST_F(MistypedFile, TemporaryFilesOfEditorsAreIgnored) {
  std::filesystem::create_directories(folder / "server/contests");
  Write("server/contests/tournaments.xml", "<contests/>");
  for (const char* file : {".tournaments.xml.swp", "tournaments.xml~", ".tournaments.xml", "#tournaments.xml#"}) {
    Write((std::string("server/contests/") + file).c_str(), "b0VIM");
  }
  std::filesystem::create_symlink("somebody@here.17", folder / "server/contests/.#tournaments.xml");
  std::filesystem::create_symlink("gone.xml", folder / "server/contests/link.xml");
  EXPECT_NO_THROW(Server(folder, {}));
  EXPECT_THAT(XmlFilesIn(folder / "server/contests"), testing::ElementsAre(folder / "server/contests/tournaments.xml"));
}

TEST_F(MistypedFile, ReplyIsCorrectAfterTheFileIsFixed) {
  World world(folder);
  Player& player = world.AddPlayer("Robin");
  std::filesystem::create_directories(folder / "server/game");
  Write("server/game/GetMessages.xml", "<response Count='2'>");
  EXPECT_THROW(Kept(world, player, "GetMessages"), std::runtime_error);
  Write("server/game/GetMessages.xml", "<response Count='2'/>");
  EXPECT_EQ(Kept(world, player, "GetMessages").attribute("Count").as_int(), 2);
}

TEST_F(MistypedFile, LastValidVersionIsUsedUntilTheFileIsFixed) {
  const auto level = [this] {
    return Definitions(folder / "media/levels.xml").child("level").attribute("id").as_int();
  };
  EXPECT_EQ(level(), 0) << "a missing file should count as empty";
  Write("media/levels.xml", "<level id='1'/>");
  EXPECT_EQ(level(), 1);

  Write("media/levels.xml", "<level id='2'>");
  testing::internal::CaptureStderr();
  EXPECT_EQ(level(), 1);
  EXPECT_THAT(testing::internal::GetCapturedStderr(), HasSubstr("media/levels.xml:1: "));
  testing::internal::CaptureStderr();
  EXPECT_EQ(level(), 1);
  EXPECT_EQ(testing::internal::GetCapturedStderr(), "") << "the same error should be printed only once";

  Write("media/levels.xml", "<level id='3'/>");
  EXPECT_EQ(level(), 3);
}

TEST_F(MistypedFile, FailsOnlyRequestsThatNeedTheFile) {
  Server server(folder, {});
  const auto get = [&](const char* path) {
    return server.Answer({.method = "GET", .path = path, .headers = {{"host", "localhost"}}});
  };
  EXPECT_EQ(get("/media/courses/GULL/course.xml").status, 404) << "there is no such course";
  Write("server/courses/LARK.xml", "<course>\n  <hole number='1'>\n</course>");
  testing::internal::CaptureStderr();
  for (int i = 0; i < 2; ++i) EXPECT_EQ(get("/media/courses/LARK/course.xml").status, 500);
  EXPECT_THAT(testing::internal::GetCapturedStderr(), HasSubstr("LARK.xml:3: "));
  EXPECT_THAT(get("/control/log").body, HasSubstr("LARK.xml:3: "));

  Write("server/courses/LARK.xml", "<course/>");
  EXPECT_EQ(get("/media/courses/LARK/course.xml").status, 200);
}

}  // namespace

}  // namespace localserver
