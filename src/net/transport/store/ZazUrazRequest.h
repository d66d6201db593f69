#pragma once
#include <map>

#include "net/transport/Request.h"

class FormFields;
class UriQueryBuilder;

enum class ApiError;

using WebHeaders = std::map<std::string, std::string>;  // as WebTransfer takes them

// A call of the store API, which also serves accounts, clubs and promotions. Derive from `StoreRequest`.
class ZazUrazRequest : public Request {
 public:
  enum class Access {
    Open,    // http
    Secure,  // https
    Bearer   // https with the player's bearer token
  };
  enum class Method { Get, Post };

  ApiError apiErrorCode{};
  std::string apiErrorMessage;
  std::int32_t gsErrorCode = 0;  // of the game server, relayed by the store API

  const Access access;
  const Method method;

  virtual std::string GetUrlPath() const { return path; }  // begins with "/"
  virtual void AddQuery(UriQueryBuilder& /*query*/) const {}
  virtual WebHeaders GetHeaders() const { return {}; }
  virtual std::optional<std::string> GetBody() const;  // absent: the call is a GET

  // The game-server node that the client plays on, for purchases in a game.
  static std::string GetNodeID();

 protected:
  // Use `UrlPath` for a path with parameters, or override `GetUrlPath` if they are set after construction.
  ZazUrazRequest(std::string path, Access access, Method method = Method::Post)
      : access(access), method(method), path(std::move(path)) {}

  virtual void AddFields(FormFields& /*form*/) const {}
  void ParseResponseInternal(const WWWWrapper& transfer) override;

 private:
  const std::string path;
};
