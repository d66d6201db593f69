// The server as it starts and ends, and what it says of files that somebody has mistyped.
#include <fstream>
#include <gmock/gmock.h>

#include "Server.h"
#include "common/Definitions.h"
#include "http/Listener.h"

using testing::HasSubstr;

namespace {

// When something else of a start fails, the server ends while its listeners are only beginning.
TEST(Starting, AListenerCanEndAtOnce) {
  for (int i = 0; i < 1000; ++i) Listener([](const Request&) { return Reply{}; });
}

class MistypedFile : public testing::Test {
 protected:
  MistypedFile() : folder(std::filesystem::path(testing::TempDir()) / ("mistyped" + std::to_string(getpid()))) {
    std::filesystem::create_directories(folder / "media");
    std::filesystem::create_directories(folder / "server/courses");
    Write("server/accounts.xml", "<accounts/>");
  }
  ~MistypedFile() override { std::filesystem::remove_all(folder); }

  // Each with a time of its own, as if somebody had edited it meanwhile.
  void Write(const char* file, const char* text) {
    std::ofstream(folder / file) << text;
    last_write_time(folder / file, std::filesystem::file_time_type::clock::now() + std::chrono::seconds(++edits));
  }

  const std::filesystem::path folder;
  int edits = 0;
};

TEST_F(MistypedFile, EndsAServerThatStartsAndIsNamedWithItsLine) {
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

TEST_F(MistypedFile, CountsAsItWasUntilItIsMended) {
  const auto level = [this] {
    return Definitions(folder / "media/levels.xml").child("level").attribute("id").as_int();
  };
  EXPECT_EQ(level(), 0) << "there needn't be one";
  Write("media/levels.xml", "<level id='1'/>");
  EXPECT_EQ(level(), 1);

  Write("media/levels.xml", "<level id='2'>");
  testing::internal::CaptureStderr();
  EXPECT_EQ(level(), 1);
  EXPECT_THAT(testing::internal::GetCapturedStderr(), HasSubstr("media/levels.xml:1: "));
  testing::internal::CaptureStderr();
  EXPECT_EQ(level(), 1);
  EXPECT_EQ(testing::internal::GetCapturedStderr(), "") << "that has been said";

  Write("media/levels.xml", "<level id='3'/>");
  EXPECT_EQ(level(), 3);
}

TEST_F(MistypedFile, FailsTheCallsThatNeedItAndNoOther) {
  Server server(folder, {});
  const auto get = [&](const char* path) { return server.Answer({.method = "GET", .path = path}); };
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
