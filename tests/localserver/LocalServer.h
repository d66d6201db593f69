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
  LocalServer();  // with the sample's data: a copy of a world that has lived already, which costs a tenth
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
  // "GetPlayerGoals", "<response ERR=\"0\">...": what the next call of the operation gets.
  void NextReply(const std::string& operation, const std::string& body) const {
    Fault("kind=reply&operation=" + operation, body);
  }
  void OrderShot(const std::string& query) const { Post(http + "/control/shot?" + query, ""); }  // "end=cup", "feet=2"
  void OrderLuck(bool wins) const { Post(http + "/control/luck?next=" + (wins ? "wins" : "loses"), ""); }
  void LetTimePass(int seconds) const { Post(http + "/control/clock?seconds=" + std::to_string(seconds), ""); }
  void BeginNewDay() const;  // for what is limited by the day, which must not end during the test
  std::string Log() const;
  bool WasToldToDelay() const { return wasToldToDelay; }

 private:
  struct Program;

  std::shared_ptr<Program> program;  // none: it is that of another test
  mutable bool wasToldToDelay = false;
  std::string http, https;
  std::filesystem::path authority;
};
