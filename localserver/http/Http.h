#pragma once
#include <future>
#include <map>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace localserver {

using Fields = std::vector<std::pair<std::string, std::string>>;  // in the order received, with duplicates

struct Request {
  bool secure = false;
  std::string method;
  std::string path;
  std::string query;                           // as it came, without the question mark
  std::map<std::string, std::string> headers;  // names in lower case
  std::string body;
  Fields form;         // the body's fields; of an uploaded file only its name
  std::string upload;  // content of that file

  std::string Header(const std::string& lowerCaseName) const;
};

// How a reply is delivered. The faulty ways are for tests of the client's checks.
enum class Delivery {
  Whole,
  Dropped,  // the connection ends without an answer
  Short,    // the connection ends in the middle of the body
  Damaged   // one byte of the body is changed, but not the digest
};

struct Reply {
  int status = 200;
  std::string body;
  std::string type = "text/xml; charset=utf-8";
  Fields headers;
  Delivery delivery = Delivery::Whole;
  int delayMilliseconds = 0;
  std::shared_future<void> release{};  // if valid, the reply waits for it
  bool endsOtherConnections = false;
};

std::string Md5Text(const std::string& body);  // in the format of "Content-MD5"
Reply TextReply(std::string body);
Reply StatusReply(int status, std::string body);

std::string PercentDecoded(std::string_view text, bool plusIsBlank = true);
Fields ParseForm(std::string_view text);   // a query or a form body, decoded
Fields SplitQuery(std::string_view text);  // the same, undecoded
std::string Find(const Fields& fields, std::string_view name, std::string fallback = {});
bool Has(const Fields& fields, std::string_view name);

}  // namespace localserver
