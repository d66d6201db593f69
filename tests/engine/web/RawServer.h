#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <thread>
#include <vector>

// A server on the loopback that sends exactly the bytes that a test wants, each connection in a thread of its own.
class RawServer {
 public:
  class Connection {
   public:
    explicit Connection(int socket) : socket(socket) {}
    std::string Read();                  // one whole request; empty if the client has disconnected
    bool Write(std::string_view bytes);  // false if the client has disconnected
    bool WaitForClose();                 // false if the client doesn't disconnect within 10 seconds

   private:
    const int socket;
  };
  explicit RawServer(std::function<void(Connection&)> serve);
  ~RawServer();
  RawServer(const RawServer&) = delete;

  std::string Url(std::string_view path = "/") const;

 private:
  std::function<void(Connection&)> serve;
  int listening;
  int port = 0;
  std::vector<std::thread> connections;
  std::thread accepting;
};
