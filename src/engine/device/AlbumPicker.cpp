#include "engine/device/AlbumPicker.h"

#include <fcntl.h>
#include <fstream>
#include <signal.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include "engine/device/Device.h"
#include "engine/files/UserFiles.h"
#include "engine/object/ProcessWide.h"

static ProcessWide<std::filesystem::path> chosenByTest;

static std::optional<std::string> ReadFile(const std::filesystem::path& path) {
  std::ifstream in(path, std::ios::binary);
  if (!in) return {};
  return std::string(std::istreambuf_iterator<char>(in), {});
}

void AlbumPicker::ChooseFromNowOn(std::filesystem::path chosen) { *chosenByTest = std::move(chosen); }

Ref<AlbumPicker> AlbumPicker::Open(std::string fileName) {
  Ref<AlbumPicker> picker(new AlbumPicker(std::move(fileName)));
  if (!chosenByTest->empty()) {
    picker->Take(*chosenByTest);
  } else if (Device::HasDisplay()) {
    picker->StartDialog();
  }
  return picker;
}
AlbumPicker::~AlbumPicker() {
  if (dialog < 0) return;
  kill(dialog, SIGTERM);
  close(output);
  waitpid(dialog, nullptr, 0);
}

void AlbumPicker::StartDialog() {
  int ends[2];
  if (pipe2(ends, O_CLOEXEC | O_NONBLOCK) != 0) return;
  posix_spawn_file_actions_t actions;
  posix_spawn_file_actions_init(&actions);
  posix_spawn_file_actions_adddup2(&actions, ends[1], STDOUT_FILENO);
  const char* const home = std::getenv("HOME");
  // KDE has the first of these programs, most other desktops have the second. The patterns are case-sensitive.
  const char* const kdialog[] = {"kdialog", "--getopenfilename", home ? home : "",
                                 "*.png *.jpg *.jpeg *.PNG *.JPG *.JPEG", nullptr};
  const char* const zenity[] = {"zenity", "--file-selection", "--file-filter=*.png *.jpg *.jpeg *.PNG *.JPG *.JPEG",
                                nullptr};
  for (const char* const* arguments : {kdialog, zenity}) {
    if (posix_spawnp(&dialog, arguments[0], &actions, nullptr, const_cast<char**>(arguments), environ) == 0) break;
    dialog = -1;
  }
  posix_spawn_file_actions_destroy(&actions);
  close(ends[1]);
  output = ends[0];
  if (dialog >= 0) return;
  close(output);
  lacksDialog = true;
}

bool AlbumPicker::KeepWaiting() {
  if (dialog < 0) return false;
  char buffer[4096];
  const ssize_t count = read(output, buffer, sizeof buffer);
  if (count > 0) answer.append(buffer, std::size_t(count));
  if (count > 0 || (count < 0 && errno == EAGAIN)) return true;
  close(output);
  waitpid(std::exchange(dialog, -1), nullptr, 0);
  if (answer.ends_with('\n')) answer.pop_back();
  if (!answer.empty()) Take(answer);
  return false;
}
void AlbumPicker::Take(const std::filesystem::path& chosen) {
  const auto content = ReadFile(chosen);
  if (content && UserFiles::Write(fileName, *content)) picture = UserFiles::PathOf(fileName);
}
