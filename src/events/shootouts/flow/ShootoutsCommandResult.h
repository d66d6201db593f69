#pragma once
#include <string>

class ExecuteRequestCommand;
class Request;
struct ShootoutsComponentVisitor;

// The result of a `ShootoutsBaseCommand`. Each error has a message for the player.
struct ShootoutsCommandResult {
  enum class Kind {
    None,
    Success,
    Restart,  // run again, including the dependencies
    Canceled,
    Error,
    Refusal,        // trying again doesn't help
    UncaughtError,  // the command ended without a result
    RequestError,
    Warning,  // only has an OK button
    ComponentVisitorError
  };

  Kind kind = Kind::None;
  std::string message;

  bool IsNone() const { return kind == Kind::None; }
  bool IsSuccess() const { return kind == Kind::Success; }
  bool IsError() const { return kind >= Kind::Error; }

  static ShootoutsCommandResult Success() { return {Kind::Success}; }
  static ShootoutsCommandResult Restart() { return {Kind::Restart}; }
  static ShootoutsCommandResult Canceled() { return {Kind::Canceled}; }
  static ShootoutsCommandResult CreateCommandErrorResult(const std::string& message) { return {Kind::Error, message}; }
  static ShootoutsCommandResult CreateCommandErrorResult(const ShootoutsComponentVisitor& visitor);
  static ShootoutsCommandResult CreateRefusalResult(const std::string& message) { return {Kind::Refusal, message}; }
  static ShootoutsCommandResult CreateCommandUncaughtErrorResult();
  static ShootoutsCommandResult CreateRequestErrorResult(const Request& request);
  static ShootoutsCommandResult CreateWarnResult(const std::string& message) { return {Kind::Warning, message}; }
};
