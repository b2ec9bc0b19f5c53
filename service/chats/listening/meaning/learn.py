"""Trains the network that understands what people say, on the lessons that `tools/learn.mjs` writes.

It goes on from `learnt.bin`, and puts the result there. Half an hour on eight processors is enough.
Usage: learn.py LESSONS MINUTES
"""

import json
import random
import sys
import time

import numpy as np
import torch
import torch.nn.functional as F

FILE = 'service/chats/listening/meaning/learnt.bin'
HEADS = 4
SHORT = 128
"""Meanings are compared in so many numbers."""
HEAT = 20
PACE = 2e-4
PACE_OF_KINDS = 3e-3
DROP = 0.1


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
    rows = torch.zeros(len(texts), max(map(len, texts)), dtype=torch.long)
    for row, ids in zip(rows, texts):
        row[: len(ids)] = torch.tensor(ids)
    return rows


class Network(torch.nn.Module):
    """The same as `Network.ts`."""

    def __init__(self, lists):
        super().__init__()
        self.lists = torch.nn.ParameterDict({name: torch.nn.Parameter(values) for name, values in lists.items()})
        self.lists['pace'].requires_grad = False

    def dense(self, rows, name, layer=''):
        return rows @ self.lists[f'{name}{layer}'] + self.lists[f'{name}Bias{layer}'][0]

    def balanced(self, rows, name, layer):
        scale, bias = self.lists[f'{name}Scale{layer}'][0], self.lists[f'{name}Bias{layer}'][0]
        return F.layer_norm(rows, scale.shape, scale, bias, 1e-6)

    def drop(self, rows):
        return F.dropout(rows, DROP, self.training)

    def pieces(self, ids):
        count, length = ids.shape
        known = ids > 0
        places = torch.arange(length)[:, None] * self.lists['pace'][0]
        rows = self.drop(2 * self.lists['words'][ids] + torch.cat([places.sin(), places.cos()], 1))
        hidden = torch.where(known, 0.0, -1e9)[:, None, None, :]
        for layer in (0, 1):
            split = self.dense(self.balanced(rows, 'before', layer), 'split', layer)
            parts = [part.view(count, length, HEADS, -1).transpose(1, 2) for part in split.chunk(3, -1)]
            seen = F.scaled_dot_product_attention(*parts, attn_mask=hidden).transpose(1, 2).flatten(2)
            rows = self.drop(self.dense(seen, 'join', layer)) + (rows if layer else self.dense(rows, 'widen'))
            thought = self.dense(self.balanced(rows, 'between', layer), 'wide', layer).relu()
            rows = rows + self.drop(self.dense(thought, 'narrow', layer))
        return rows, known

    def read(self, texts, batches=5):
        """The average of the pieces of each text. Texts of the same length are read together."""
        order = sorted(range(len(texts)), key=lambda i: len(texts[i]))
        size = -(-len(order) // batches)
        means = []
        for start in range(0, len(order), size):
            rows, known = self.pieces(padded([texts[i] for i in order[start : start + size]]))
            share = known[:, :, None] / known.sum(1).clamp(min=1)[:, None, None]
            means.append((rows * share).sum(1))
        places = torch.empty(len(order), dtype=torch.long)
        places[torch.tensor(order)] = torch.arange(len(order))
        return torch.cat(means)[places]

    def turned(self, means, name):
        return F.normalize(self.dense(means, name).tanh(), dim=-1)

    def kinds(self, means):
        return self.dense(F.dropout(self.dense(means, 'finish').tanh(), DROP, self.training), 'kinds')

    def remember(self, asked, told):
        """How well each message answers each question: by itself, and by each of its pieces."""
        means = self.read(asked)
        rows, known = self.pieces(padded(told))
        share = known[:, :, None] / known.sum(1).clamp(min=1)[:, None, None]
        near = HEAT * self.turned(means, 'seek') @ self.turned((rows * share).sum(1), 'finish').T
        wanted = self.dense(means, 'point') / rows.shape[-1] ** 0.5
        return near, torch.einsum('qd,mpd->qmp', wanted, rows).masked_fill(~known, -1e9)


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


class Lessons:
    def __init__(self, lessons):
        self.kinds = ['special', 'greeted', 'recall', 'else']
        asked = [question for talk in lessons['told'] for line in talk for question in line['asked']]
        recalls = [{'ids': question['ids'], 'kinds': ['recall']} for question in asked[::2]]
        heard = lessons['heard'] + lessons['phrases'] + recalls
        self.kinds += sorted({kind for line in lessons['phrases'] for kind in line['kinds']} - set(self.kinds))
        numbers = {kind: i for i, kind in enumerate(self.kinds)}
        lines = [(line['ids'], [numbers.get(kind, numbers['else']) for kind in line['kinds']]) for line in heard]
        random.shuffle(lines)
        self.tests, self.lines = lines[:1000], lines[1000:]
        self.told = [talk for talk in lessons['told'] if any(line['asked'] for line in talk)]
        self.unseen = lessons['unseen']
        self.alike = [[entry for entry in entries if len(entry) > 1] for entries in lessons['alike']]
        self.at = 0

    def next_lines(self, count):
        if self.at + count > len(self.lines):
            random.shuffle(self.lines)
            self.at = 0
        self.at += count
        return self.lines[self.at - count : self.at]


def loss_of_kinds(network, lines):
    means = network.read([ids for ids, _ in lines])
    wanted = torch.full((len(lines), network.lists['kindsBias'].shape[1]), 0.0001)
    for row, (_, kinds) in zip(wanted, lines):
        for kind in kinds:
            row[kind] += 0.95 / len(kinds)
    return -(wanted * F.log_softmax(network.kinds(means), -1)).sum(1).mean()


def loss_of_memory(network, talks):
    """A question is nearest to what answers it, among the messages of its talk and of all others."""
    told, questions, owners = [], [], []
    for number, talk in enumerate(talks):
        asked = [(len(told) + i, question) for i, line in enumerate(talk) for question in line['asked']]
        questions += sample(asked, 12)
        told += [line['ids'] for line in talk]
        owners += [number] * len(talk)
    near, pieces = network.remember([question['ids'] for _, question in questions], told)
    right, owners = torch.tensor([place for place, _ in questions]), torch.tensor(owners)
    others = owners[None, :] != owners[right][:, None]
    loss = F.cross_entropy(near.masked_fill(others, -1e9), right) + 0.3 * F.cross_entropy(near, right)

    wanted = torch.zeros_like(pieces)
    for row, (place, question) in zip(wanted, questions):
        row[place, question['places']] = 1 / max(1, len(question['places']))
    likely = F.log_softmax(pieces.masked_fill(others[:, :, None], -1e9).flatten(1), -1)
    return loss - 0.5 * (wanted.flatten(1) * likely).sum(1).mean()


def loss_of_likeness(network, characters):
    """Two ways to ask for the same are nearer to each other than to anything else that this character can be asked."""
    pairs = [[random.choice(way) for way in random.sample(entry, 2)] for some in characters for entry in sample(some, 14)]
    means = network.turned(network.read([ids for pair in pairs for ids in pair]), 'like')
    near = HEAT * means[::2] @ means[1::2].T
    right = torch.arange(len(pairs))
    return (F.cross_entropy(near, right) + F.cross_entropy(near.T, right)) / 2


@torch.no_grad()
def examine(network, lessons):
    """How often the kind is right, what asks back is known as that, the right thing is remembered, and its answer found."""
    network.eval()
    best = network.kinds(network.read([ids for ids, _ in lessons.tests], 20)).argmax(1).tolist()
    kinds = sum(kind in wanted for kind, (_, wanted) in zip(best, lessons.tests)) / len(best)
    right = both = found = heard = count = 0
    for talk in lessons.unseen:
        questions = [(i, question) for i, line in enumerate(talk) for question in line['asked']]
        asked = [question['ids'] for _, question in questions]
        near, pieces = network.remember(asked, [line['ids'] for line in talk])
        places = torch.tensor([i for i, _ in questions])
        right += (near.argmax(1) == places).sum().item()
        all = near.log_softmax(1) + pieces.flatten(1).log_softmax(1).view_as(pieces).logsumexp(2)
        both += (all.argmax(1) == places).sum().item()
        answers = pieces[range(len(places)), places].argmax(1).tolist()
        found += sum(answer in question['places'] for answer, (_, question) in zip(answers, questions))
        heard += (network.kinds(network.read(asked)).argmax(1) == lessons.kinds.index('recall')).sum().item()
        count += len(questions)
    network.train()
    shares = ', '.join(f'{part / count:.0%}' for part in (heard, right, both, found))
    return f'kinds {kinds:.0%}; asked back, remembered, by pieces too, answers found: {shares}'


@torch.no_grad()
def shorten(network, lessons):
    """Finds the few directions in which meanings differ most."""
    network.eval()

    def main(*meanings):
        all = torch.cat(meanings)
        return torch.linalg.svd(all.T @ all)[0][:, :SHORT]

    lines = [line for talk in sample(lessons.told, 300) for line in talk]
    asked = [question['ids'] for line in lines for question in line['asked']]
    alike = [way[0] for entries in lessons.alike for entry in entries for way in entry[:2]]
    tells = network.turned(network.read([line['ids'] for line in lines], 20), 'finish')
    seeks = network.turned(network.read(asked, 20), 'seek')
    like = network.turned(network.read(sample(alike, 5000), 20), 'like')
    for name, short in (('tellsShort', main(tells, seeks)), ('likeShort', main(like))):
        network.lists[name] = torch.nn.Parameter(short)
        network.lists[f'{name}Bias'] = torch.nn.Parameter(torch.zeros(1, SHORT))


def learn(lessons, minutes):
    head, lists = read(FILE)
    with_kinds(head, lists, lessons.kinds)
    network = Network(lists)
    of_kinds = [network.lists['kinds'], network.lists['kindsBias']]
    fixed = {'pace', 'kinds', 'kindsBias', 'tellsShort', 'tellsShortBias', 'likeShort', 'likeShortBias'}
    others = [values for name, values in network.lists.items() if name not in fixed]
    steps = torch.optim.AdamW([{'params': others}, {'params': of_kinds}], weight_decay=0.01)
    start = told = time.time()
    count = 0
    while (passed := (time.time() - start) / 60 / minutes) < 1:
        count += 1
        for group, pace in zip(steps.param_groups, (PACE, PACE_OF_KINDS)):
            group['lr'] = pace * min(1, count / 60) * max(0.02, 1 - passed)
        talks = sample(lessons.told, 4)
        loss = (
            loss_of_kinds(network, lessons.next_lines(224))
            + loss_of_memory(network, talks)
            + 0.5 * loss_of_likeness(network, sample(lessons.alike, 4))
        )
        steps.zero_grad()
        loss.backward()
        torch.nn.utils.clip_grad_norm_(network.parameters(), 1)
        steps.step()
        if time.time() - told > 300:
            told = time.time()
            print(f'{passed:.0%}, {count} steps: {examine(network, lessons)}', flush=True)
            save(head, network, lessons)
    save(head, network, lessons)
    print(examine(network, lessons))


def save(head, network, lessons):
    shorten(network, lessons)
    write(FILE, head, dict(network.lists))
    network.train()


if __name__ == '__main__':
    learn(Lessons(json.load(open(sys.argv[1]))), float(sys.argv[2]))
