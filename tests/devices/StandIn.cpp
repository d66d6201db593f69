#include "devices/StandIn.h"

#include <chrono>
#include <fcntl.h>
#include <filesystem>
#include <fstream>
#include <spawn.h>
#include <stdexcept>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

#include "Paths.h"

StandIn::StandIn(const std::string& name) {
  const std::string program = buildFolder / "bin" / name;
  const std::string announcement = std::filesystem::temp_directory_path() / (name + "-" + std::to_string(getpid()));
  std::filesystem::remove(announcement);
  int pipes[2];
  if (pipe2(pipes, O_CLOEXEC) != 0) throw std::runtime_error("no pipe");
  posix_spawn_file_actions_t actions;
  posix_spawn_file_actions_init(&actions);
  posix_spawn_file_actions_adddup2(&actions, pipes[0], STDIN_FILENO);
  posix_spawn_file_actions_addopen(&actions, STDOUT_FILENO, "/dev/null", O_WRONLY, 0);
  const char* arguments[] = {program.c_str(), announcement.c_str(), nullptr};
  const int failed =
      posix_spawn(&process, program.c_str(), &actions, nullptr, const_cast<char* const*>(arguments), environ);
  posix_spawn_file_actions_destroy(&actions);
  close(pipes[0]);
  terminal = pipes[1];
  for (int i = 0; !failed && i < 2000 && !(std::ifstream(announcement) >> port); ++i) {
    std::this_thread::sleep_for(std::chrono::milliseconds(5));
  }
  std::filesystem::remove(announcement);
  if (!port) throw std::runtime_error(program + " did not start");
}
StandIn::~StandIn() {
  close(terminal);
  waitpid(process, nullptr, 0);
}
void StandIn::Type(const std::string& line) const {
  const std::string text = line + "\n";
  if (write(terminal, text.data(), text.size()) < 0) throw std::runtime_error("the stand-in has gone");
}
