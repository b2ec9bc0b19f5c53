"""Trains the network that understands what people say, on the lessons that `tools/learn.mjs` writes.

It goes on from `learnt.bin`, and puts the result there. An hour on eight processors is enough.
Usage: learn.py LESSONS MINUTES
"""

import gc
import json
import os
import random
import sys
import time

import numpy as np
import torch
import torch.multiprocessing as processes
import torch.nn.functional as F

FILE = 'service/chats/listening/meaning/learnt.bin'
HEADS = 4
SEPARATOR = 3
"""Stands between a message and the one before it."""
SHORT = 128
"""Meanings are compared in so many numbers."""
MOST = 48
"""So many pieces of a text are read."""
HEAT = 20
FIRM, NEAR = 15, 0.75
"""From this likeness on, an answer rather fits than not, and so fast it changes."""
PACE = 1e-3
DROP = 0.1
ALONE = 5
"""So many steps are taken before all workers meet."""
FORGOTTEN = 0.05
"""So many questions lose their answer, to learn that not everything has been told."""


def read(path):
    """Each list is stored as a unit for each column, and its rows in bytes."""
    file = open(path, 'rb').read()
    at = file.index(b'\n') + 1
    head = json.loads(file[:at])
    lists = {}
    for name, (rows, columns) in head['shapes'].items():
        units = np.frombuffer(file, '<f4', columns, at)
        steps = np.frombuffer(file, 'i1', rows * columns, at + 4 * columns).reshape(rows, columns)
        at += 4 * columns + rows * columns
        lists[name] = torch.tensor(steps * units)
    return head, lists


def write(path, head, lists):
    head = {**head, 'shapes': {name: list(values.shape) for name, values in lists.items()}}
    parts = [json.dumps(head, ensure_ascii=False, separators=(',', ':')).encode(), b'\n']
    for values in lists.values():
        values = values.detach().numpy()
        units = np.maximum(np.abs(values).max(0) / 127, 1e-12).astype('<f4')
        parts += [units.tobytes(), np.round(values / units).astype('i1').tobytes()]
    open(path, 'wb').write(b''.join(parts))


def padded(texts):
    rows = torch.zeros(len(texts), max(1, *map(len, texts)), dtype=torch.long)
    for row, ids in zip(rows, texts):
        row[: len(ids)] = torch.tensor(ids if any(ids) else [SEPARATOR])
    return rows


def of_text(ids):
    """The pieces of the text itself, without those of the message before it."""
    ends = ids == SEPARATOR
    return (ids > 0) & ~ends & ((ends.cumsum(1) > 0) | ~ends.any(1)[:, None])


def spread(rows, known):
    """Puts the pieces of all texts, which stand one after the other, into a row for each text."""
    result = rows.new_zeros(*known.shape, rows.shape[-1])
    result[known] = rows
    return result


def mean(rows, known, some=None):
    """The average of the pieces of each text, or of some of them."""
    some = known if some is None else some
    sums = rows.new_zeros(len(known), rows.shape[-1]).index_add(0, some.nonzero()[:, 0], rows[some[known]])
    return sums / some.sum(1)[:, None]


class Network(torch.nn.Module):
    """The same as `Network.ts`."""

    def __init__(self, lists):
        super().__init__()
        self.lists = torch.nn.ParameterDict({name: torch.nn.Parameter(values) for name, values in lists.items()})

    def dense(self, rows, name, layer=''):
        return torch.addmm(self.lists[f'{name}Bias{layer}'][0], rows, self.lists[f'{name}{layer}'])

    def balanced(self, rows, name, layer):
        scale, bias = self.lists[f'{name}Scale{layer}'][0], self.lists[f'{name}Bias{layer}'][0]
        return F.layer_norm(rows, scale.shape, scale, bias, 1e-6)

    def drop(self, rows, texts):
        """Makes some columns of each text zero, so that nothing is learnt by heart."""
        if not self.training:
            return rows
        kept = (torch.rand(texts[-1] + 1, rows.shape[-1]) > DROP) / (1 - DROP)
        return rows * kept[texts]

    def pieces(self, ids):
        """What each piece means among the others, for all texts one after the other, and which places they have."""
        known = ids > 0
        order = known.sum(1).argsort()
        texts, places = known[order].nonzero().T
        paces = places[:, None] * self.lists['pace'][0]
        words = F.embedding(ids[order][known[order]], self.lists['words'])
        rows = self.drop(2 * words + torch.cat([paces.sin(), paces.cos()], 1), texts)
        for layer in (0, 1):
            seen = self.attended(self.dense(self.balanced(rows, 'before', layer), 'split', layer), known[order])
            seen = self.drop(self.dense(seen, 'join', layer), texts)
            rows = seen + (rows if layer else self.dense(rows, 'widen'))
            thought = self.dense(self.balanced(rows, 'between', layer), 'wide', layer).relu()
            rows = rows + self.drop(self.dense(thought, 'narrow', layer), texts)
        return rows[order[texts].argsort(stable=True)], known

    def attended(self, rows, known):
        """Every piece looks at all others of its text. Texts of similar length are read together."""
        seen, start = [], 0
        for some in known.split(len(known) // 4 + 1):
            some = some[:, : some.any(0).nonzero().max() + 1]
            end = start + some.sum()
            split = spread(rows[start:end].float(), some)
            parts = [part.unflatten(2, (HEADS, -1)).transpose(1, 2) for part in split.chunk(3, -1)]
            asked, offered, told = parts
            fits = (asked @ offered.transpose(2, 3)).float() / asked.shape[-1] ** 0.5
            result = (fits.masked_fill(~some[:, None, None, :], -1e9).softmax(-1) @ told).float()
            seen.append(result.transpose(1, 2).flatten(2)[some])
            start = end
        return torch.cat(seen)

    def turned(self, means, name):
        return F.normalize(self.dense(means, name).tanh(), dim=-1)

    def kinds(self, means):
        return self.dense(self.drop(self.dense(means, 'finish').tanh(), torch.arange(len(means))), 'kinds')

    def remember(self, rows, known, own, asked, told):
        """
        Among texts that have been read, of which the first are what was told: how well each message answers each question,
        how likely it is that none does, and which pieces of a message answer. Only a text's own pieces count.
        """
        texts = known.nonzero()[:, 0]
        means = mean(rows, known)
        wanted = self.dense(means[:asked], 'point') / rows.shape[-1] ** 0.5
        near = self.turned(means[:asked], 'seek') @ self.turned(means[:told], 'finish').T
        nothing = self.dense(means[:asked], 'nothing')[:, :1]

        looking = own[known] & (texts < asked)
        looks = self.dense(rows[looking], 'looks')
        known, others = known[:told], ~own[:told]
        rows = rows[: known.sum()]
        shows = spread(F.normalize(self.dense(rows, 'shows'), dim=-1), known)
        alike = (looks @ shows.flatten(0, 1).T).view(len(looks), *known.shape).masked_fill(others, -1e9)
        most = torch.zeros(asked, told).index_add(0, texts[looking], alike.max(2).values.float())
        pieces = spread(rows @ wanted.T, known).permute(2, 0, 1).masked_fill(others, -1e9)
        return HEAT * near + most + pieces.logsumexp(2), nothing, pieces


def with_kinds(head, lists, names):
    """Kinds may have come or gone since the last time. The product in `product.ts` needs a multiple of 16."""
    old = {name: i for i, name in enumerate(head['names']['kinds'])}
    width = -(-len(names) // 16) * 16
    for name in ('kinds', 'kindsBias'):
        columns = torch.zeros(lists[name].shape[0], width)
        for i, kind in enumerate(names):
            if kind in old:
                columns[:, i] = lists[name][:, old[kind]]
        lists[name] = columns
    head['names']['kinds'] = names


def sample(items, count):
    return random.sample(items, min(count, len(items)))


class Deck:
    """Deals everything once before anything comes again."""

    def __init__(self, items):
        self.items = items
        self.left = []

    def keep(self, worker, workers):
        """Whoever touches the lessons gets a copy of them, so every worker has a part of their own."""
        size = len(self.items)
        self.items = self.items[size * worker // workers : size * (worker + 1) // workers]

    def deal(self, count):
        if len(self.left) < count:
            self.left = random.sample(self.items, len(self.items))
        dealt, self.left = self.left[:count], self.left[count:]
        return dealt


class Lessons:
    def __init__(self, lessons):
        kinds = {kind for line in lessons['phrases'] for kind in line['kinds']}
        self.kinds = ['special', 'greeted', 'recall', 'else']
        self.kinds += sorted(kinds - set(self.kinds))
        # Every worker has a part of these, and needs some of each kind.
        self.phrases = Deck(random.sample(lessons['phrases'], len(lessons['phrases'])))
        self.talks = Deck(lessons['talks'])
        self.recalled = Deck(lessons['recalled'])
        self.unseen = lessons['unseen']
        self.entries = lessons['alike']
        alike = [[entry for entry in entries if len(entry) > 1] for entries in self.entries]
        self.alike = Deck([entries for entries in alike if entries])
        self.fitting = Deck([line for line in lessons['fitting'] if line['wrong'] or line['right']])


class Reading:
    """Some talks with questions about them, and other texts, all read at once."""

    def __init__(self, network, talks, phrases=(), texts=(), most=16):
        self.lines, self.allowed = [], []
        for talk in talks:
            start = len(self.lines)
            self.lines += [at(line, start) for line in talk['said']]
            self.allowed += [(start, start + i) for i in range(len(talk['said']))]
        self.told = len(self.lines)
        start = 0
        for talk in talks:
            end = start + len(talk['said'])
            questions = sample(talk['asked'], most)
            self.lines += [at(line, start) for line in questions]
            self.allowed += [(start, end)] * len(questions)
            start = end
        self.asked = len(self.lines)
        self.lines += phrases
        ids = padded([line['ids'] for line in self.lines] + [text for text, _ in texts])
        self.rows, self.known = network.pieces(ids)
        self.own = of_text(ids)
        self.means = mean(self.rows, self.known)
        if texts:
            parts = torch.zeros_like(self.known)
            for row, (_, part) in zip(parts[-len(texts) :], texts):
                row[part] = True
            parts &= self.known
            self.parts = mean(self.rows, self.known, parts.where(parts.any(1)[:, None], self.known))[-len(texts) :]

    def answers(self, network, forgotten=0.0):
        """How well each message answers each question, next to no answer, with the one that does."""
        fit, nothing, pieces = network.remember(self.rows, self.known, self.own, self.asked, self.told)
        start, end = torch.tensor(self.allowed).T[:, :, None]
        places = torch.arange(self.told)[None, :]
        earlier = (places >= start) & (places < end)
        rights = torch.tensor([line.get('of', -1) for line in self.lines[: self.asked]])
        lost = (torch.rand(len(rights)) < forgotten) & (rights >= 0)
        earlier[lost, rights[lost]] = False
        among = torch.cat([nothing, fit.masked_fill(~earlier, -1e9)], 1)
        return among, rights.masked_fill(lost, -1), fit, pieces


def at(line, start):
    return {**line, 'of': start + line['of']} if 'of' in line else line


def loss_of_kinds(network, reading, names):
    """All talks and phrases have kinds. Questions after a talk ask back, of which a few are enough."""
    numbers = {kind: i for i, kind in enumerate(names)}
    rows, wanted = [], []
    for row, line in enumerate(reading.lines):
        kinds = line.get('kinds') or (['recall'] if row >= reading.told and row % 6 == 0 else [])
        if kinds:
            rows.append(row)
            wanted.append(torch.full((network.lists['kindsBias'].shape[1],), 0.0001))
            for kind in kinds:
                wanted[-1][numbers.get(kind, numbers['else'])] += 0.95 / len(kinds)
    return -(torch.stack(wanted) * F.log_softmax(network.kinds(reading.means[rows]), -1)).sum(1).mean()


def loss_of_memory(network, reading):
    """A question is nearest to what answers it, among the messages before it, and what asks for nothing to nothing."""
    among, rights, among_all, pieces = reading.answers(network, FORGOTTEN)
    asks = rights >= 0
    loss = F.cross_entropy(among, rights + 1) + 0.3 * F.cross_entropy(among_all[asks], rights[asks])
    likely = F.log_softmax(pieces[asks, rights[asks]], -1)
    wanted = torch.zeros_like(likely)
    for row, place in zip(wanted, asks.nonzero()[:, 0].tolist()):
        places = reading.lines[place]['places']
        row[places] = 1 / max(1, len(places))
    return loss - 0.5 * (wanted * likely).sum(1).mean()


def loss_of_likeness(network, means):
    """Two ways to ask for the same are nearer to each other than to anything else that this character can be asked."""
    means = network.turned(means, 'like')
    near = HEAT * means[::2] @ means[1::2].T
    right = torch.arange(len(near))
    return (F.cross_entropy(near, right) + F.cross_entropy(near.T, right)) / 2


def judged(lines, entries):
    """Messages, each followed by two ways to say what some answers are for. Also tells which of these answers fit."""
    texts, fits = [], []
    for line in lines:
        ids = line['ids'][:MOST]
        texts.append((ids, slice(ids.index(SEPARATOR) + 1 if SEPARATOR in ids else 0, len(ids))))
        some = [(place, 1.0) for place in sample(line['right'], 2)]
        some += [(place, 0.0) for place in sample(line['wrong'], 4 - len(some))]
        for (group, entry), _ in some:
            ways = [random.choice(way) for way in random.choices(entries[group][entry], k=2)]
            texts += [(way[:MOST], slice(0, len(way))) for way in ways]
        fits.append([fit for _, fit in some])
    return texts, fits


def loss_of_fitting(network, means, fits):
    """A message is near to what the answers that fit it are for, and not to the rest."""
    means = network.turned(means, 'like')
    loss, start = 0, 0
    for some in fits:
        end = start + 1 + 2 * len(some)
        ways = F.normalize(means[start + 1 : end].unflatten(0, (-1, 2)).mean(1), dim=-1)
        near, right = ways @ means[start], torch.tensor(some)
        loss = loss + F.binary_cross_entropy_with_logits(FIRM * (near - NEAR), right)
        if 0 < right.sum() < len(some):
            loss = loss - (right / right.sum() * F.log_softmax(HEAT * near, -1)).sum()
        start = end
    return loss / len(fits)


def pairs(entries, lines):
    """Two ways each to say something, many of them in the middle of something else."""
    ways = [random.sample(entry, 2) for entry in sample(entries, 48)]
    return [among(random.choice(way), lines) for both in ways for way in both]


def among(ids, lines):
    """A text between others, and where it stands there."""
    before = text_of(random.choice(lines))[-12:] if random.random() < 0.5 else []
    if before and random.random() < 0.5:
        before = [*before, SEPARATOR]
    after = text_of(random.choice(lines)) if random.random() < 0.25 else []
    return [*before, *ids, *after][:MOST], slice(len(before), len(before) + len(ids))


def text_of(line):
    ids = line['ids']
    return ids[ids.index(SEPARATOR) + 1 :] if SEPARATOR in ids else ids


@torch.no_grad()
def examine(network, lessons):
    """How often the kind is right, what asks back is known as that, the right thing is remembered, and its answer found."""
    network.eval()
    counts = dict.fromkeys(['lines', 'kinds', 'asked', 'heard', 'remembered', 'found', 'others', 'mistaken'], 0)
    for talk in lessons.unseen:
        reading = Reading(network, [talk])
        kinds = network.kinds(reading.means).argmax(1).tolist()
        among, rights, _, pieces = reading.answers(network)
        for line, kind, right, best, parts in zip(talk['said'], kinds, rights.tolist(), among.argmax(1).tolist(), pieces):
            counts['lines'] += 1
            counts['kinds'] += kind < len(lessons.kinds) and lessons.kinds[kind] in line['kinds']
            if right < 0:
                counts['others'] += 1
                counts['mistaken'] += best > 0
            else:
                counts['asked'] += 1
                counts['heard'] += best > 0
                counts['remembered'] += best == right + 1
                counts['found'] += best == right + 1 and parts[right].argmax().item() in line['places']
    network.train()
    return counts


@torch.no_grad()
def shorten(network, lessons):
    """Finds the few directions in which meanings differ most."""
    network.eval()
    alike = [way[0] for entries in lessons.alike.items for entry in entries for way in entry[:2]]
    like = network.turned(mean(*network.pieces(padded(sample(alike, 5000)))), 'like')
    network.lists['likeShort'] = torch.nn.Parameter(torch.linalg.svd(like.T @ like)[0][:, :SHORT])
    network.lists['likeShortBias'] = torch.nn.Parameter(torch.zeros(1, SHORT))


class Average:
    """What all workers bring, as soon as everybody is there."""

    def __init__(self, workers, size):
        self.all = torch.zeros(workers, size).share_memory_()
        self.mean = torch.zeros(size).share_memory_()
        self.barrier = processes.get_context('fork').Barrier(workers)

    def of(self, worker, values):
        self.all[worker] = values
        self.barrier.wait()
        # Everybody works out a part of it.
        part = slice(*(len(self.mean) * i // len(self.all) for i in (worker, worker + 1)))
        self.mean[part] = self.all[:, part].mean(0)
        self.barrier.wait()
        return self.mean


def learn(worker, workers, lessons, minutes, average):
    """All workers begin with the same network, learn by themselves for a few steps, and go on with the average."""
    random.seed(worker)
    torch.manual_seed(worker)
    for deck in (lessons.phrases, lessons.talks, lessons.recalled, lessons.alike, lessons.fitting):
        deck.keep(worker, workers)
    head, network = start(lessons)
    learning = [values for values in network.parameters() if values.requires_grad]
    steps = torch.optim.AdamW(learning, weight_decay=0.01)
    began = told = time.time()
    count = passed = 0
    while passed < 1:
        count += 1
        for group in steps.param_groups:
            group['lr'] = PACE * min(1, count / 60) * max(0.02, 1 - passed)
        steps.zero_grad()
        loss_of(network, lessons).backward()
        torch.nn.utils.clip_grad_norm_(learning, 1)
        steps.step()
        if count % ALONE:
            continue
        gc.collect()
        passed = torch.tensor([(time.time() - began) / 60 / minutes])
        with torch.no_grad():
            *means, passed = average.of(worker, torch.cat([*map(torch.flatten, learning), passed])).split(
                [*map(torch.numel, learning), 1]
            )
            for values, mean in zip(learning, means):
                values.copy_(mean.view_as(values))
        passed = passed.item()
        if not worker and time.time() - told > 300:
            told = time.time()
            print(f'{passed:.0%}, {count} steps: {examine(network, lessons)}', flush=True)
            save(head, network, lessons)
    if not worker:
        save(head, network, lessons)
        print(f'{count} steps: {examine(network, lessons)}')


def start(lessons):
    head, lists = read(FILE)
    with_kinds(head, lists, lessons.kinds)
    network = Network(lists)
    for name in ('pace', 'likeShort', 'likeShortBias'):
        network.lists[name].requires_grad = False
    return head, network


def loss_of(network, lessons):
    talks = lessons.talks.deal(1) + lessons.recalled.deal(6)
    alike = pairs(lessons.alike.deal(1)[0], [line for talk in talks for line in talk['said']])
    texts, fits = judged(lessons.fitting.deal(10), lessons.entries)
    with torch.autocast('cpu', torch.bfloat16):
        reading = Reading(network, talks, lessons.phrases.deal(24), alike + texts)
        return (
            loss_of_kinds(network, reading, lessons.kinds)
            + 2 * loss_of_memory(network, reading)
            + loss_of_likeness(network, reading.parts[: len(alike)])
            + loss_of_fitting(network, reading.parts[len(alike) :], fits)
        )


def save(head, network, lessons):
    shorten(network, lessons)
    write(FILE, head, dict(network.lists))
    network.train()


if __name__ == '__main__':
    # Many workers with a thread each are much faster than many threads for the same text.
    torch.set_num_threads(1)
    lessons, minutes = Lessons(json.load(open(sys.argv[1]))), float(sys.argv[2])
    size = sum(values.numel() for values in start(lessons)[1].parameters() if values.requires_grad)
    workers = os.cpu_count()
    # The lessons are shared as long as nobody touches them.
    gc.freeze()
    processes.start_processes(learn, (workers, lessons, minutes, Average(workers, size + 1)), workers, start_method='fork')
