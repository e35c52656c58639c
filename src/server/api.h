// The way from an HTTP request to an endpoint: signature, session, re-sends, and the orders of scripts.
#pragma once

#include <map>
#include <memory>
#include <string>

#include "server/endpoint.h"
#include "server/http.h"

namespace Orvane::Game::Lumbrell {

// The signature over all fields but "h".
std::string Signature(const FormFields &fields, const std::string &channelKey);

class Api {
public:
    // Keeps its database in this folder. Channel keys that are accepted stand in its file "server.keys", one a line.
    explicit Api(const std::string &folder);

    // Answers any request: endpoints, orders and pages.
    HttpResponse Answer(const HttpRequest &request);

    // What a script wants of an endpoint: "refuse", "nonsense" or "fail", with a text; or to "lose" so many answers.
    struct Order {
        std::string answer, text;
        int times = 1;
    };
    // Gives an order for an endpoint, or "*" for all; an empty answer ends it.
    void Give(const std::string &endpoint, const Order &order);
    // Whoever sends this along may give orders over the network.
    const std::string &Token() const { return token; }
    // Where the game reaches this server.
    std::string base;

private:
    // Answers a request for an endpoint as a script has ordered, or else as usual.
    HttpResponse Obey(const std::string &path, const HttpRequest &request);
    // Reads the form and answers it, also when it is refused or something breaks.
    HttpResponse Post(const std::string &path, const HttpRequest &request);
    // Checks the caller and lets the endpoint work.
    std::string Serve(const std::string &path, FormFields fields, const HttpRequest &request);
    // Takes an order: endpoint, answer and text, or the fields of a version to offer.
    HttpResponse Control(const HttpRequest &request);
    // Whether the fields are signed with a key that the game has been given.
    bool IsSigned(const FormFields &fields) const;

    std::string folder, token;
    // What the secrets of calls are made from; it never leaves this process.
    std::string salt;
    std::unique_ptr<Database> db;
    std::map<std::string, Order> orders;
};

// What "versions/get" answers; scripts set it through the control address.
FormFields &OfferedVersion();

}  // namespace Orvane::Game::Lumbrell
