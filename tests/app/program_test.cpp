#include <fcntl.h>
#include <fstream>
#include <gmock/gmock.h>
#include <sys/file.h>
#include <sys/wait.h>
#include <unistd.h>

#include "Paths.h"
#include "avatar/tools/AvatarTools.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Picture.h"
#include "engine/files/UserFiles.h"

using testing::HasSubstr;

namespace {
struct Outcome {
  int status;
  std::string output;
};
Outcome OutcomeOf(const std::string& command) {
  std::FILE* program = popen(("exec 2>&1; " + command).c_str(), "r");
  std::string output;
  char buffer[4096];
  while (const std::size_t count = std::fread(buffer, 1, sizeof buffer, program)) output.append(buffer, count);
  const int status = pclose(program);
  return {WIFEXITED(status) ? WEXITSTATUS(status) : -1, output};
}
// The program as it is started from a shell in the project's folder.
Outcome Start(const std::string& arguments) {
  return OutcomeOf("cd '" + sourceFolder.string() + "'; timeout 300 '" + (buildFolder / "bin/zuzu").string() +
                   "' --data '" + UserFiles::Folder().string() + "' " + arguments);
}
}  // namespace

TEST(Program, RejectsInvalidArguments) {
  const struct {
    const char *arguments, *complaint;
  } cases[] = {
      {"--frobnicate", "unknown option --frobnicate"},
      {"--frames", "--frames needs a value"},
      {"--frames 0", "--frames takes a number from 1"},
      {"--frames 3x", "--frames takes a number from 1"},
      {"--size 800", "--size takes WxH, as in 1334x750"},
      {"--size 800x99999", "--size goes up to 8192x8192"},
      {"--panel ConfirmPanel --language xx", "there is no language xx"},
      {"--panel ConfirmPanel --device Toaster", "there is no device Toaster, only \"Desktop Notch\""},
      {"--build tablet", "--build is \"mobile\" or \"desktop\""},
      {"--resources /no/such/folder", "there is no folder /no/such/folder"},
      {"one two", "only one address"},
  };
  for (const auto& one : cases) {
    const Outcome outcome = Start(one.arguments);
    EXPECT_EQ(outcome.status, 2) << one.arguments;
    EXPECT_THAT(outcome.output, HasSubstr(one.complaint));
  }
  const std::string help = Start("--help").output;
  for (const char* tool : AvatarTools::sceneNames) EXPECT_THAT(help, HasSubstr(tool));
}

// Scripts run these tools unattended, so the exit status must show failures.
TEST(Program, ToolsThatWritePicturesFailWithoutAServer) {
  for (const char* tool : {"WearableIcons", "OptionPictures", "CardPictures"}) {
    const Outcome outcome = Start("--headless --tool " + std::string(tool));
    EXPECT_EQ(outcome.status, 1) << tool;
    EXPECT_THAT(outcome.output, HasSubstr("There is no server to load the figures from"));
  }
}

TEST(Program, DrawsWithoutADisplay) {
  const std::string picture = (UserFiles::Folder() / "picture.png").string();
  for (const auto& [size, width] : {std::pair("640x360", 640), {"1200x360", Graphics::WidestFor(360)}}) {
    const Outcome outcome =
        Start("--headless --frames 3 --panel ComponentSheet --size " + std::string(size) + " --screenshot " + picture);
    EXPECT_EQ(outcome.status, 0) << outcome.output;
    const Picture seen = Picture::Decode(UserFiles::Read("picture.png").value_or(""));
    EXPECT_EQ(seen.Width(), width);
    EXPECT_EQ(seen.Height(), 360);
  }
}

// A script makes the graphics card report OpenGL 2.1 and software rendering a newer version.
TEST(Program, UsesSoftwareRenderingIfTheGraphicsCardIsTooOld) {
  std::filesystem::create_directories(UserFiles::Folder());
  const std::string program = (buildFolder / "bin/zuzu").string(), script = (UserFiles::Folder() / "start").string();
  const std::string arguments = " --headless --frames 3 --panel ConfirmPanel";
  std::ofstream(script) << "#!/bin/bash\nversion=${LIBGL_ALWAYS_SOFTWARE:+4.5}\n"
                           "MESA_GL_VERSION_OVERRIDE=${version:-2.1} exec -a \"$0\" '"
                        << program << "' \"$@\"\n";
  std::filesystem::permissions(script, std::filesystem::perms::owner_all);
  const Outcome helped = OutcomeOf("'" + script + "'" + arguments);
  EXPECT_EQ(helped.status, 0) << helped.output;
  EXPECT_THAT(helped.output, HasSubstr("so the processor draws"));
  const Outcome inVain = OutcomeOf("MESA_GL_VERSION_OVERRIDE=2.1 '" + program + "'" + arguments);
  EXPECT_EQ(inVain.status, 1);
  EXPECT_THAT(inVain.output, HasSubstr("zuzu: there is no OpenGL 3.3"));
}

TEST(Program, RunsOnlyOncePerDataFolder) {
  std::filesystem::create_directories(UserFiles::Folder());
  const int other = open(UserFiles::Folder().c_str(), O_RDONLY | O_CLOEXEC);
  ASSERT_EQ(flock(other, LOCK_EX), 0);
  const Outcome second = Start("--headless --frames 1");
  EXPECT_EQ(second.status, 1);
  EXPECT_THAT(second.output, HasSubstr("The game is already open. To play with another player, add --data FOLDER"));
  EXPECT_EQ(Start("--headless --frames 1 --panel ConfirmPanel").status, 0)
      << "a single panel should open while the game is running";
  close(other);
  EXPECT_EQ(Start("--headless --frames 1").status, 0);
}

// If the client went on, the player would only see a black window.
TEST(Program, EndsWhenAPackagedFileCannotBeRead) {
  const struct {
    const char *file, *text, *complaint;
  } cases[] = {
      {"Config/languageConfig.xml", "<languageConfig>\n  <languages>\n</languageConfig>",
       "Config/languageConfig.xml:3: Start-end tags mismatch"},
      {"Config/languageConfig.xml",
       "<languageConfig><languages>\n<language languageId='English'/>\n<language languageId='Elvish'/>\n"
       "</languages></languageConfig>",
       "Config/languageConfig.xml:3: wrong languageId at /languageConfig/languages/language[2]"},
      {"theme.xml", "<theme>\n<color name='white' value='#ffffff'>\n</theme>", "theme.xml:3: Start-end tags mismatch"},
      {"Panels/TitlePanel.xml", "<panel>\n</panel", "Panels/TitlePanel.xml:2: "},
  };
  const auto folder = UserFiles::Folder() / "resources";
  for (const auto& [file, text, complaint] : cases) {
    std::filesystem::remove_all(folder);
    std::filesystem::create_directories((folder / file).parent_path());
    std::ofstream(folder / file) << text;
    const Outcome outcome = Start("--headless --size 640x360 --resources " + folder.string());
    EXPECT_EQ(outcome.status, 1) << outcome.output;
    EXPECT_THAT(outcome.output, HasSubstr(complaint));
  }
}
