/*
 * Runs one named test in a second process of this same program and follows its end. The
 * constructor passes the server's addresses on in RUNNING_SERVER, which makes LocalServer in that
 * process join the server instead of starting one. HasEnded asks without blocking, and the
 * destructor kills a process that still runs.
 */
#include "localserver/OtherClient.h"

#include <csignal>
#include <spawn.h>
#include <sstream>
#include <stdexcept>
#include <string_view>
#include <sys/wait.h>
#include <unistd.h>
#include <vector>

OtherClient::OtherClient(const LocalServer& server, const std::string& test) {
  std::ostringstream address;
  address << "RUNNING_SERVER=" << server.Http() << ' ' << server.Https() << ' ' << server.Authority();
  std::string running = address.str();
  std::vector<char*> variables{running.data()};
  for (char** one = environ; *one; ++one) {
    const bool isShard = std::string_view(*one).starts_with("GTEST_");  // the shard of this test, not of the other
    if (!isShard) variables.push_back(*one);
  }
  variables.push_back(nullptr);
  const std::string filter = "--gtest_filter=" + test;
  const char* arguments[] = {"tests", filter.c_str(), "--gtest_also_run_disabled_tests", "--gtest_brief=1", nullptr};
  if (posix_spawn(&process, "/proc/self/exe", nullptr, nullptr, const_cast<char**>(arguments), variables.data())) {
    throw std::runtime_error("the other client did not start");
  }
}

OtherClient::~OtherClient() {
  if (HasEnded()) return;
  kill(process, SIGKILL);
  // Waiting after the kill collects the process, which would otherwise remain as a zombie.
  waitpid(process, nullptr, 0);
}

bool OtherClient::HasEnded() {
  // A process can be collected only once, so the status is kept and waitpid is not called again.
  if (!status && waitpid(process, &ended, WNOHANG) == process) status = ended;
  return status.has_value();
}
