/*
 * Builds a client's requests as text and sends them through LocalServer. Game wraps an operation
 * and its parameters in an XML element and adds the session values that are known so far; Store
 * and StoreGet add a bearer token and the cookie, and Router adds neither. SignIn fills in
 * clientId, sessionId and cookie from the replies, so it has to come before calls that need a
 * session.
 */
#include "localserver/RawClient.h"

#include <openssl/evp.h>
#include <pugixml.hpp>

std::string HexMd5(const std::string& text) {
  unsigned char digest[EVP_MAX_MD_SIZE];
  unsigned int size = 0;
  EVP_Digest(text.data(), text.size(), digest, &size, EVP_md5(), nullptr);
  std::string hex;
  for (unsigned int i = 0; i < size; ++i) {
    // The upper half of a byte comes first: 175 gives 175 / 16 = 10 and 175 % 16 = 15, so "af".
    hex += "0123456789abcdef"[digest[i] / 16];
    hex += "0123456789abcdef"[digest[i] % 16];
  }
  return hex;
}

// A missing attribute or a body without a root element gives an empty string, because pugixml
// answers with empty handles instead of failing.
std::string AttributeOf(const RawReply& reply, const std::string& name) {
  pugi::xml_document document;
  document.load_string(reply.body.c_str());
  return document.first_child().attribute(name.c_str()).value();
}

RawReply RawClient::Game(const std::string& path, const std::string& operation, const std::string& parameters) {
  const std::string id = std::to_string(invocationId++);
  std::string body = "<r Op=\"" + operation + "\"";
  if (!sessionId.empty()) body += " SID=\"" + sessionId + "\"";
  if (!clientId.empty()) body += " InvocID=\"" + id + "\"";
  body += "><![CDATA[{";
  // Without a client id, as in the first request of a new client, the braces hold nothing but the
  // given parameters.
  if (!clientId.empty()) {
    body += "\"ClientId\":\"" + clientId + "\"";
    if (path == kGameServer) body += ",\"ClientVersion\":\"1.0.0\"";
    body += ",\"ASID\":\"" + actorSession + "\"";
    if (!parameters.empty()) body += ",";
  }
  body += parameters + "}]]></r>";
  const bool isSecure =
      path == kProductRouter || operation == "JoinTournament" || operation == "ValidateTournamentCode";
  // The hash covers the whole body, so the body must be complete before this line.
  const std::string url = (isSecure ? server.Https() : server.Http()) + path + "?opn=" + operation +
                          (clientId.empty() ? "" : "&InvocId=" + id + "&pol=SingletonGameClient") +
                          "&lib=1&hash=" + HexMd5(body) + "&nocache=7";
  return server.Post(url, body, {"Cookie: " + cookie});
}

std::vector<std::string> RawClient::StoreHeaders() const {
  std::vector<std::string> headers = {"Accept: text/xml", "User-Agent: test", "Cookie: " + cookie};
  if (!token.empty()) headers.push_back("Authorization: Bearer " + token);
  return headers;
}

RawReply RawClient::Store(const std::string& pathAndQuery, const std::string& form) {
  return server.Post(server.Https() + "/1.0.0" + pathAndQuery, form, StoreHeaders());
}

RawReply RawClient::StoreGet(const std::string& pathAndQuery) {
  // Continues a query that is already there: "/a" becomes "/a?bearer=T", and "/a?b=1" becomes
  // "/a?b=1&bearer=T".
  const std::string bearer =
      token.empty() ? "" : (pathAndQuery.find('?') == pathAndQuery.npos ? "?" : "&") + ("bearer=" + token);
  return server.Get(server.Https() + "/1.0.0" + pathAndQuery + bearer, StoreHeaders());
}

RawReply RawClient::Router(const std::string& method, const std::string& form) {
  return server.Post(server.Https() + "/callspackler/" + method, form);
}

RawReply RawClient::SignIn(const std::string& username, const std::string& password) {
  clientId = AttributeOf(Game(kProductRouter, "EnqueueClient", ""), "ClientID");
  const RawReply reply = Game(kProductRouter, "Login",
                              "\"CNS\":\"x\",\"Username\":\"" + username + "\",\"Password\":\"" + password +
                                  "\",\"Country\":\"de-DE\",\"PlatformID\":\"google\"");
  sessionId = AttributeOf(reply, "SID");
  if (reply.headers.contains("set-cookie")) {
    // Keeps the pair before the first semicolon, since attributes such as the path are not sent
    // back: "a=b; Path=/" becomes "a=b".
    cookie = reply.headers.at("set-cookie").substr(0, reply.headers.at("set-cookie").find(';'));
  }
  return reply;
}
