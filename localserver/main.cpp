#include <algorithm>
#include <csignal>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <malloc.h>
#include <optional>
#if __has_feature(address_sanitizer)
#include <sanitizer/allocator_interface.h>
#endif
#include <stdexcept>
#include <string_view>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

#include "Server.h"
#include "http/Listener.h"

using namespace localserver;

namespace {

struct Options {
  std::filesystem::path data = "sample";
  std::filesystem::path authority;
  std::filesystem::path world;
  std::optional<int> sinceMonday;  // days
  int certificateBegins = -366;    // days from now
  bool isTemplate = false;
  PaintingOptions painting;
};

bool Read(int count, char** arguments, Options& options) {
  for (int i = 1; i < count; i += 2) {
    const std::string_view name = arguments[i];
    if (i + 1 == count) return false;
    if (name == "--data") {
      options.data = arguments[i + 1];
    } else if (name == "--authority") {
      options.authority = arguments[i + 1];
    } else if (name == "--world") {
      options.world = arguments[i + 1];
    } else if (name == "--since-monday") {
      options.sinceMonday = std::clamp(std::atoi(arguments[i + 1]), 0, 6);
    } else if (name == "--certificate-begins") {
      options.certificateBegins = std::atoi(arguments[i + 1]);
    } else if (name == "--template") {
      options.isTemplate = arguments[i + 1] == std::string_view("yes");
    } else if (name == "--cache") {
      options.painting.cache = arguments[i + 1];
    } else if (name == "--picture-width") {
      options.painting.width = std::clamp(std::atoi(arguments[i + 1]), 100, 4000);
    } else {
      return false;
    }
  }
  return true;
}

// The parent process holds the other end of the pipe, which closes when that process ends, even by a crash.
void WaitUntilInputCloses() {
  char buffer[256];
  while (read(STDIN_FILENO, buffer, sizeof buffer) > 0) continue;
}

// Called before forking, or every copy would tidy up the freed memory itself, which the system would have to duplicate.
void ForgetFreedMemory() {
#if __has_feature(address_sanitizer)
  __sanitizer_purge_allocator();
#endif
  malloc_trim(0);
}

// Runs a template server, whose world stays new. For each byte of input it forks a copy that serves this world until
// the next byte; the function returns only in the copies. They share a folder of paintings. As fork doesn't copy
// threads, nothing is painted ahead.
void BeginCopies(const std::filesystem::path& paintings) {
  ForgetFreedMemory();
  char byte = 0;
  while (read(STDIN_FILENO, &byte, 1) == 1) {
    const pid_t copy = fork();
    if (copy == 0) return;
    int status = -1;
    if (copy > 0) waitpid(copy, &status, 0);
    std::cout << "status=" << status << std::endl;
  }
  std::filesystem::remove_all(paintings);
  std::_Exit(0);
}
void WaitForEndOfCopy() {
  char byte = 0;
  [[maybe_unused]] const auto bytes = read(STDIN_FILENO, &byte, 1);
}

// Painting briefly needs large blocks on many threads. These settings return them to the system at once.
void ReturnFreedMemory() {
  constexpr int kLarge = 128 * 1024;
  mallopt(M_MMAP_THRESHOLD, kLarge);
  mallopt(M_TRIM_THRESHOLD, kLarge);
  mallopt(M_ARENA_MAX, 4);
}

}  // namespace

int main(int count, char** arguments) try {
  ReturnFreedMemory();
  Options options;
  if (!Read(count, arguments, options)) {
    std::cerr << "usage: localserver [--data FOLDER] [--authority FILE] [--world FILE] [--cache FOLDER] "
                 "[--picture-width PIXELS] [--since-monday DAYS] "
                 "[--certificate-begins DAYS] [--template yes]\n";
    return 2;
  }
  if (!std::filesystem::is_directory(options.data)) {
    std::cerr << "localserver: no folder " << options.data << '\n';
    return 1;
  }
  std::signal(SIGPIPE, SIG_IGN);
  umask(077);  // only their owner may read the accounts

  if (options.isTemplate) {
    options.painting = {
        .width = options.painting.width,
        .cache = std::filesystem::temp_directory_path() / ("zuzu-paintings-" + std::to_string(getpid())),
        .paintsAhead = false};
  }
  Server server(options.data, options.painting);
  if (options.sinceMonday) server.SetWeekday(*options.sinceMonday);
  if (!options.world.empty()) server.SetWorldFile(options.world);
  const Certificates certificates = MakeCertificates(options.certificateBegins);
  if (options.isTemplate) {
    server.CatchUp();
    BeginCopies(options.painting.cache);
  }

  if (options.authority.empty()) {
    options.authority =
        std::filesystem::temp_directory_path() / ("zuzu-authority-" + std::to_string(getpid()) + ".pem");
  }
  // Without these outputs, clients would wait for ever or trust no server.
  const auto check = [](const std::ostream& stream, const char* what) {
    if (!stream) throw std::runtime_error(std::string(what) + " can't be written. Is the disk full?");
  };
  std::ofstream authority(options.authority);
  authority << certificates.authority;
  authority.close();
  check(authority, "The authority's file");
  const Handler answer = [&](const Request& request) { return server.Answer(request); };
  const Listener plain(answer);
  const Listener secure(answer, certificates);
  server.ListenAt(plain.Port());
  server.CatchUp();
  malloc_trim(0);  // loading takes several times the memory that is kept
  std::cout << "http=" << plain.Port() << " https=" << secure.Port() << " authority=" << options.authority.string()
            << std::endl;
  check(std::cout, "The address");

  if (options.isTemplate) {
    WaitForEndOfCopy();
  } else {
    WaitUntilInputCloses();
  }
  std::filesystem::remove(options.authority);
  std::_Exit(0);  // kept connections would hold up an orderly end for seconds
} catch (const std::exception& error) {
  std::cerr << "localserver: " << error.what() << '\n';
  return 1;
}
