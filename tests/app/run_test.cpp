// Tests `./run` with stubs in place of the server and the game.
#include <fstream>
#include <gmock/gmock.h>
#include <unistd.h>

#include "Paths.h"

namespace {

class RunScript : public testing::Test {
 protected:
  RunScript() {
    for (const char* part : {"build/release/bin", "cmake", "resources/StaticEnvironmentConfig/Android"}) {
      create_directories(home / part);
    }
    std::filesystem::copy(sourceFolder / "run", home);
    const std::string live = "resources/StaticEnvironmentConfig/Android/Live.xml";
    std::filesystem::copy(sourceFolder / live, home / live);
    WriteProgram("cmake/build", "");
    WriteProgram("cmake/install-packages", "");
    WriteProgram("build/release/bin/localserver",
                 "echo complaint >&2; echo http=1 https=2; echo $$ >server; exec cat >/dev/null");
    WriteProgram("build/release/bin/zuzu", "eval \"$GAME\"");
  }
  ~RunScript() override { std::filesystem::remove_all(home); }

  void WriteProgram(const std::string& file, const std::string& commands) const {
    std::ofstream(home / file) << "#!/bin/bash\n" << commands << '\n';
    permissions(home / file, std::filesystem::perms::owner_all);
  }
  // Runs commands in a shell in `home`, away from the user's own files, and returns their output.
  std::string Say(const std::string& commands) const {
    WriteProgram(
        "commands",
        "cd " + home.string() +
            "; export PATH=$PWD/cmake:$PATH XDG_DATA_HOME=$PWD/data XDG_CACHE_HOME=$PWD/cache TMPDIR=$PWD\n"
            "until_there() { until grep -q \"$2\" $1 2>/dev/null; do sleep 0.02; done; }; export -f until_there\n" +
            commands);
    std::FILE* shell = popen(("timeout 60 " + (home / "commands").string() + " 2>&1").c_str(), "r");
    std::string text;
    for (int letter; (letter = std::fgetc(shell)) != EOF;) text += static_cast<char>(letter);
    EXPECT_EQ(pclose(shell), 0) << text;
    return text;
  }

  const std::filesystem::path home = std::filesystem::temp_directory_path() / ("zuzu-run-" + std::to_string(getpid()));
};

}  // namespace

TEST_F(RunScript, TellsEveryPlayerWhatHappensToTheServer) {
  EXPECT_EQ(Say("GAME='echo playing; echo another >>data/zuzu/server/messages' ./run"),
            "complaint\nplaying\nanother\n");
  // A second player on this server is told of its end, too, even if the first one has left.
  const std::string told = Say(R"(
    GAME='until_there second playing' ./run >first 2>&1 &
    until_there first complaint
    GAME='echo playing; until_there left yes; kill -9 $(<server); until_there second ended' ./run >second 2>&1 &
    wait %1; echo yes >left
    wait; cat second)");
  EXPECT_EQ(told,
            "complaint\nplaying\n"
            "The server on this machine has ended. Close the game and start ./run again: nothing is lost.\n");
}

TEST_F(RunScript, FailsWhenTheServerDoesNotStart) {
  WriteProgram("build/release/bin/localserver", "echo tournaments.xml:41 >&2; exit 1");
  EXPECT_EQ(Say("GAME='echo playing' ./run; echo $?"), "tournaments.xml:41\nThe local server did not start.\n1\n");
}

TEST_F(RunScript, StartsThroughALink) {
  EXPECT_EQ(Say("ln -s ../run cmake/zuzu; GAME='echo playing' zuzu"), "complaint\nplaying\n");
}

// Tests `cmake/build` with a tiny project.
TEST_F(RunScript, RebuildsAfterAMoveButNotAfterAFixedMistake) {
  for (const char* file : {"CMakePresets.json", "cmake/build", "cmake/environment"}) {
    std::filesystem::copy_file(sourceFolder / file, home / file, std::filesystem::copy_options::overwrite_existing);
  }
  std::ofstream(home / "CMakeLists.txt") << "cmake_minimum_required(VERSION 3.25)\nproject(small NONE)\n"
                                            "add_custom_command(OUTPUT part COMMAND echo compiled > part)\n"
                                            "add_custom_target(zuzu DEPENDS part COMMAND cat part)\n";
  EXPECT_EQ(Say(R"(
    mkdir before && mv CMake* before && cp -r cmake before
    try() { $1/cmake/build release zuzu >log 2>&1 && tail -n 1 log || echo failed; }
    try before; mv before after; try after
    echo kept >after/build/release/part
    echo 'mistake(' >>after/CMakeLists.txt; try after
    sed -i '$d' after/CMakeLists.txt; try after)"),
            "compiled\ncompiled\nfailed\nkept\n");
}
