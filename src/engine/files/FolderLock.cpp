#include "engine/files/FolderLock.h"

#include <cerrno>
#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

bool LockFolder(const std::filesystem::path& folder) {
  const mode_t usual = umask(077);  // only the owner may access the folder
  std::error_code isTold;           // ignored: writing files there will report it
  std::filesystem::create_directories(folder, isTold);
  umask(usual);

  const int descriptor = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
  constexpr int kTries = 50;
  constexpr useconds_t kPause = 100'000;
  // Other errors are ignored: not every disk has locks.
  for (int i = 0; flock(descriptor, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK; ++i) {
    if (i == kTries) return false;
    usleep(kPause);
  }
  return true;
}
