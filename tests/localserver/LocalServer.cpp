/*
 * Starts a server process for a test, or joins one that another process runs, and sends it
 * requests through curl. Pipes control the process: it prints a line with its ports and
 * certificate file, one byte asks a template for a copy of its world, and a second byte ends that
 * copy. Everything else, including the commands under /control/, goes over HTTP through Transfer.
 * Post also notes which delays and holds were ordered, so that a test can ask for them.
 */
#include "localserver/LocalServer.h"

#include <algorithm>
#include <cctype>
#include <chrono>
#include <cstdio>
#include <cstring>
#include <ctime>
#include <curl/curl.h>
#include <fcntl.h>
#include <gtest/gtest.h>
#include <memory>
#include <spawn.h>
#include <sstream>
#include <stdexcept>
#include <sys/wait.h>
#include <unistd.h>

#include "Paths.h"

extern char** environ;

namespace {

// curl may hand over a body in several pieces, so each is appended. Returning a smaller number
// than was received would make curl abort the transfer.
std::size_t AppendBody(char* data, std::size_t size, std::size_t count, void* to) {
  static_cast<std::string*>(to)->append(data, size * count);
  return size * count;
}

// curl calls this once for each header line, including its line end. The status line and the
// closing blank line have no ": " and are skipped. In "SID: ab\r\n" the colon is at 3 and the size
// is 9, so the value has 9 - 3 - 4 = 2 characters. A repeated name keeps its last value.
std::size_t AppendHeader(char* data, std::size_t size, std::size_t count, void* to) {
  const std::string line(data, size * count);
  const auto colon = line.find(": ");
  if (colon != std::string::npos) {
    std::string name = line.substr(0, colon);
    // tolower is undefined for negative values, which a plain char above 127 can have; hence the
    // cast to unsigned char.
    for (char& c : name) c = static_cast<char>(std::tolower(static_cast<unsigned char>(c)));
    (*static_cast<std::map<std::string, std::string>*>(to))[name] = line.substr(colon + 2, line.size() - colon - 4);
  }
  return size * count;
}

// A null body makes a GET, while an empty one still makes a POST. When curl fails, the status
// stays 0, but the reply may hold the part that had already arrived.
RawReply Transfer(const std::string& url, const std::string* body, const std::vector<std::string>& headers,
                  const std::filesystem::path& authority) {
  const std::unique_ptr<CURL, decltype(&curl_easy_cleanup)> transfer(curl_easy_init(), curl_easy_cleanup);
  curl_slist* list = nullptr;
  for (const auto& header : headers) list = curl_slist_append(list, header.c_str());
  const std::unique_ptr<curl_slist, decltype(&curl_slist_free_all)> owned(list, curl_slist_free_all);

  RawReply reply;
  curl_easy_setopt(transfer.get(), CURLOPT_URL, url.c_str());
  curl_easy_setopt(transfer.get(), CURLOPT_HTTPHEADER, list);
  curl_easy_setopt(transfer.get(), CURLOPT_CAINFO, authority.c_str());
  // Keeps curl from using signals for its timeouts, which would be unsafe in a program with
  // several threads.
  curl_easy_setopt(transfer.get(), CURLOPT_NOSIGNAL, 1L);
  curl_easy_setopt(transfer.get(), CURLOPT_TIMEOUT, 300L);
  curl_easy_setopt(transfer.get(), CURLOPT_WRITEFUNCTION, AppendBody);
  curl_easy_setopt(transfer.get(), CURLOPT_WRITEDATA, &reply.body);
  curl_easy_setopt(transfer.get(), CURLOPT_HEADERFUNCTION, AppendHeader);
  curl_easy_setopt(transfer.get(), CURLOPT_HEADERDATA, &reply.headers);
  if (body) {
    // The explicit size lets a body contain zero bytes. curl does not copy the data, so the
    // caller's string has to live until the transfer is done.
    curl_easy_setopt(transfer.get(), CURLOPT_POSTFIELDSIZE, static_cast<long>(body->size()));
    curl_easy_setopt(transfer.get(), CURLOPT_POSTFIELDS, body->data());
  }
  long status = 0;
  if (curl_easy_perform(transfer.get()) == CURLE_OK) {
    curl_easy_getinfo(transfer.get(), CURLINFO_RESPONSE_CODE, &status);
  }
  reply.status = static_cast<int>(status);
  return reply;
}

}  // namespace

// A server process and this program's ends of its pipes. The process ends with this object.
struct LocalServer::Program {
  explicit Program(std::vector<std::string> options);
  ~Program();
  static std::shared_ptr<Program> FindTemplate(std::vector<std::string> options);
  std::string ReadLine() const;
  void SendByte() const { [[maybe_unused]] const auto sent = write(input, "\n", 1); }

  const std::vector<std::string> options;
  // Members are initialized in the order of their declaration, so options must stay above this
  // one.
  const bool isTemplate = std::ranges::count(options, "--template") > 0;
  // Becomes false once the server gives a wrong answer, after which FindTemplate starts a new
  // template instead of using this one again.
  bool isSound = true;
  pid_t process = -1;
  int input = -1;
  FILE* output = nullptr;
};

// O_CLOEXEC keeps the original pipe ends out of the new process, and out of others that are
// started later. The copies that dup2 makes as standard input and output do not carry the flag, so
// the server keeps those.
LocalServer::Program::Program(std::vector<std::string> with) : options(std::move(with)) {
  const std::string file = buildFolder / "bin/localserver";
  std::vector<const char*> arguments = {file.c_str()};
  for (const std::string& option : options) arguments.push_back(option.c_str());
  arguments.push_back(nullptr);
  int toServer[2], fromServer[2];
  if (pipe2(toServer, O_CLOEXEC) != 0 || pipe2(fromServer, O_CLOEXEC) != 0) throw std::runtime_error("no pipe");
  posix_spawn_file_actions_t actions;
  posix_spawn_file_actions_init(&actions);
  posix_spawn_file_actions_adddup2(&actions, toServer[0], STDIN_FILENO);
  posix_spawn_file_actions_adddup2(&actions, fromServer[1], STDOUT_FILENO);
  const int failed =
      posix_spawn(&process, file.c_str(), &actions, nullptr, const_cast<char* const*>(arguments.data()), environ);
  posix_spawn_file_actions_destroy(&actions);
  // The server's ends must be closed on this side; otherwise ReadLine would wait forever after the
  // server has died instead of seeing the end of the file.
  close(toServer[0]);
  close(fromServer[1]);
  input = toServer[1];
  output = fdopen(fromServer[0], "r");
  // Tells the destructor that there is no process to wait for.
  if (failed) process = -1;
}

// The input is closed before the wait because the server then sees its end; waitpid blocks until
// the process is gone, so the other order could hang.
LocalServer::Program::~Program() {
  close(input);
  std::fclose(output);
  int status = 0;
  if (process > 0) waitpid(process, &status, 0);
  if (status != 0) ADD_FAILURE() << "the local server has crashed: " << status;
}

// Gives the line without its line end, or an empty string at the end of the output. A line of more
// than 1023 characters would come in pieces.
std::string LocalServer::Program::ReadLine() const {
  char line[1024] = "";
  const bool isRead = std::fgets(line, sizeof line, output);
  return isRead ? std::string(line, std::strcspn(line, "\n")) : "";
}

// Most of a start goes into simulating a month of contests, so tests share a template process for a minute, and each
// gets a copy of its world. There is one copy at a time: a test's second server starts on its own.
std::shared_ptr<LocalServer::Program> LocalServer::Program::FindTemplate(std::vector<std::string> options) {
  using Time = std::chrono::steady_clock;
  static std::shared_ptr<Program> last;
  static Time::time_point begun;
  // The static pointer is one owner, so a second one means that a living LocalServer is using the
  // copy. The caller must then start its own server.
  if (last.use_count() > 1) return nullptr;
  options.insert(options.end(), {"--template", "yes"});
  if (!last || !last->isSound || last->options != options || Time::now() > begun + std::chrono::minutes(1)) {
    begun = Time::now();
    // The previous template ends with this assignment, after the new one was started. Nobody else
    // holds it, or the function would have returned above.
    last = std::make_shared<Program>(options);
  }
  return last;
}

LocalServer::LocalServer() : LocalServer(sourceFolder / "sample") {}
LocalServer::LocalServer(const std::filesystem::path& data, const std::filesystem::path& worldFile,
                         const std::filesystem::path& cache) {
  // The server of a test in another process, which also ends the server.
  if (const char* running = std::getenv("RUNNING_SERVER")) {
    // OtherClient writes the three values in this order, separated by blanks. The path is written
    // in quotes and read back the same way, so it may contain blanks itself. The program stays
    // null, so the destructor leaves the server alone.
    std::istringstream(running) >> http >> https >> authority;
    return;
  }
  const char* width = std::getenv("PICTURE_WIDTH") ? std::getenv("PICTURE_WIDTH") : "300";
  const char* views = cache.empty() && std::getenv("PICTURE_CACHE") ? std::getenv("PICTURE_CACHE") : cache.c_str();
  std::vector<std::string> options = {"--data", data, "--picture-width", width, "--since-monday", "3"};
  if (const char* days = std::getenv("CERTIFICATE_BEGINS")) {
    options.insert(options.end(), {"--certificate-begins", days});
  }
  // The template only knows the plain sample data, so a world file or a picture cache needs a
  // server of its own. Even in the usual case FindTemplate may return null, which leads to the
  // same branch.
  const bool isUsual = data == sourceFolder / "sample" && worldFile.empty() && !*views;
  if (isUsual) program = Program::FindTemplate(options);
  if (program) {
    program->SendByte();
  } else {
    options.insert(options.end(), {"--world", worldFile, "--cache", views});
    program = std::make_shared<Program>(options);
  }

  // A new process and a template's copy announce themselves with the same line, so both cases join
  // here.
  const std::string line = program->ReadLine();
  int httpPort = 0, httpsPort = 0, length = 0;
  // %n is not counted in the result, so 2 means that both ports were read. It stores where the
  // path begins: 27 in "http=81 https=82 authority=/a".
  if (std::sscanf(line.c_str(), "http=%d https=%d authority=%n", &httpPort, &httpsPort, &length) != 2) {
    // The destructor does not run when a constructor throws, so a template has to be marked here.
    program->isSound = false;
    throw std::runtime_error("the local server did not start");
  }
  http = "http://127.0.0.1:" + std::to_string(httpPort);
  https = "https://127.0.0.1:" + std::to_string(httpsPort);
  authority = line.substr(static_cast<std::size_t>(length));
}

// Ends just the copy of the world; the template lives on for the next test. A server of its own
// ends when the last pointer to its Program goes.
LocalServer::~LocalServer() {
  if (!program || !program->isTemplate) return;
  program->SendByte();
  const std::string end = program->ReadLine();
  program->isSound = end == "status=0";
  if (!program->isSound) ADD_FAILURE() << "the local server has crashed: " << end;
}

RawReply LocalServer::Get(const std::string& url, const std::vector<std::string>& headers) const {
  return Transfer(url, nullptr, headers, authority);
}

RawReply LocalServer::Post(const std::string& url, const std::string& body,
                           const std::vector<std::string>& headers) const {
  if (url.starts_with(http + "/control/")) NoteWaits(url);
  return Transfer(url, &body, headers, authority);
}

void LocalServer::NoteWaits(const std::string& control) const {
  delays |= control.find("kind=delay") != std::string::npos;
  holds |= control.find("kind=hold") != std::string::npos;
  // Only the hold is taken back here; delays stays true as long as this object lives.
  if (control.ends_with("/release") || control.ends_with("/clear")) holds = false;
}

void LocalServer::Fault(const std::string& query, const std::string& body) const {
  const RawReply reply = Post(http + "/control/fault?" + query, body);
  if (reply.status != 200) throw std::runtime_error("the local server refused the fault: " + reply.body);
}

// Moves the clock to one second after the next midnight in UTC. At 23:59:50 the remainder is
// 86390, so 86400 - 86390 + 1 = 11 seconds pass.
void LocalServer::BeginNewDay() const {
  constexpr int day = 24 * 60 * 60;
  LetTimePass(day - static_cast<int>(std::time(nullptr) % day) + 1);
}

std::string LocalServer::Log() const { return Get(http + "/control/log").body; }
