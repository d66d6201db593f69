#pragma once
#include <filesystem>
#include <map>
#include <memory>
#include <string>
#include <vector>

struct RawReply {
  int status = 0;  // 0: no answer
  std::string body;
  std::map<std::string, std::string> headers;  // names in lower case
};

// The local server as a process of its own, ended with this object, and raw requests to it.
class LocalServer {
 public:
  LocalServer();  // uses the sample data and a copy of a prepared world, which takes a tenth of the time
  explicit LocalServer(const std::filesystem::path& data, const std::filesystem::path& worldFile = {},
                       const std::filesystem::path& cache = {});
  ~LocalServer();
  LocalServer(const LocalServer&) = delete;

  const std::string& Http() const { return http; }  // "http://127.0.0.1:PORT"
  const std::string& Https() const { return https; }
  const std::filesystem::path& Authority() const { return authority; }  // PEM file to trust for https

  RawReply Get(const std::string& url, const std::vector<std::string>& headers = {}) const;
  RawReply Post(const std::string& url, const std::string& body, const std::vector<std::string>& headers = {}) const;

  // "operation=GetProfile&kind=errorCode&value=107": localserver/control/README.md lists the kinds.
  void Fault(const std::string& query, const std::string& body = {}) const;
  // Sets the reply to the next call of an operation: "GetPlayerGoals", "<response ERR=\"0\">...".
  void NextReply(const std::string& operation, const std::string& body) const {
    Fault("kind=reply&operation=" + operation, body);
  }
  void OrderShot(const std::string& query) const { Post(http + "/control/shot?" + query, ""); }  // "end=cup", "feet=2"
  void OrderLuck(bool wins) const { Post(http + "/control/luck?next=" + (wins ? "wins" : "loses"), ""); }
  void LetTimePass(int seconds) const { Post(http + "/control/clock?seconds=" + std::to_string(seconds), ""); }
  void BeginNewDay() const;  // for tests of daily limits, during which the day must not end
  std::string Log() const;
  bool Delays() const { return delays; }  // since a test has ordered a delay
  bool Holds() const { return holds; }    // until the test releases the replies

 private:
  struct Program;
  void NoteWaits(const std::string& control) const;

  std::shared_ptr<Program> program;  // null: the server belongs to another process
  mutable bool delays = false, holds = false;
  std::string http, https;
  std::filesystem::path authority;
};
