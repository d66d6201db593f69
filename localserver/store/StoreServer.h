#pragma once
#include <filesystem>
#include <string>
#include <string_view>

#include "common/Rules.h"
#include "control/Faults.h"
#include "control/Journal.h"
#include "store/Captcha.h"
#include "world/World.h"

namespace localserver {

// Refuses a request with one of the store's error names.
struct StoreError {
  std::string_view name;
  std::string message;
  Fields headers = {};
};

struct StoreCall {
  World& world;
  Captcha& captcha;
  Player* player;  // owner of the bearer token; may be null
  const std::string& path;
  const Fields& query;
  const Fields& form;
  const std::string& upload;
  const std::string cookies;

  std::string Field(std::string_view name) const { return Find(form, name); }
  void CheckCaptcha() const;  // throws StoreError
};

enum class Token {
  None,
  Any,  // also one given to a client that has not signed in
  Player
};

// One line of the table in Routes.cpp: a "*" stands for one step of the path; query and form are read by CheckNames.
struct Route {
  std::string_view method;
  std::string_view path;
  Token token;
  std::string_view query;
  std::string_view form;
  const char* reply = "";
  void (*answer)(StoreCall& call, Reply& reply) = nullptr;
  bool onlyAsks = !answer;  // changes nothing that has to be saved
};

const Route* FindRoute(std::string_view method, std::string_view path);

// The store and account interface: /VERSION/..., forms in, XML or plain text out.
class StoreServer {
 public:
  StoreServer(World& world, Faults& faults);

  static bool Serves(const std::string& path);
  static bool IsReadOnly(const Request& request);
  Reply Answer(const Request& request, CallRecord& record);  // throws Violation

 private:
  Player* CheckToken(const Route& route, const Request& request, const std::string& bearer) const;  // throws StoreError

  World& world;
  Faults& faults;
  Captcha captcha;
};

}  // namespace localserver
